/*
 * Draws one of three animated SVG pictures, for success, failure or review. A single
 * Animated.Value runs evenly from 0 to 1, and every movement is cut out of it by the between
 * function that each picture receives. The pictures stack Layers, where a later one covers an
 * earlier one, and draw their lines with Stroke. Success and Failure share Disc, so their marks
 * are timed to follow it.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import {
  COLOR_BG_DARK,
  COLOR_BLUE,
  COLOR_GRAY_400,
  COLOR_PRIMARY,
  COLOR_RED_LIGHT,
  COLOR_TURQUOISE_100,
  COLOR_TURQUOISE_BG,
  COLOR_WHITE,
  COLOR_YELLOW,
} from '#/components/basics/colors';
import type { OrderSuccessParams } from '#/navigation/params/services';

/**
 * The route param is optional, but a picture needs a definite kind, so undefined is taken out
 * here.
 */
type Kind = NonNullable<OrderSuccessParams['animationType']>;
/** What a value is while the given part of the time goes by: it starts at 0 and ends at 1. */
type Between = (start: number, end: number, values: number[]) => Animated.AnimatedInterpolation<number>;

/**
 * In milliseconds; the parts given to between are fractions of it, so 0.25 to 0.5 means 400 to
 * 800.
 */
const DURATION = 1600;
/**
 * Needs an entry for every Kind, as the lookup below has no fallback.
 */
const pictures = { success: Success, error: Failure, review: Review };

/** A moving picture of how something ended. It plays once and stays as it ends. */
export function ResultAnimation({ kind, size }: { kind: Kind; size: number }) {
  // Made once and kept across renders. A changed kind doesn't play again, since the effect depends
  // on the time alone: the new picture appears at the point already reached.
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const play = Animated.timing(time, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    play.start();
    // Stops the run when the component goes away, so nothing keeps updating an unmounted picture.
    return play.stop;
  }, [time]);

  // Spreads the values evenly over the part and eases each stretch by itself. Six values from 0.75
  // to 1 fall on 0.75, 0.8, 0.85, 0.9, 0.95 and 1. Clamping holds the first value before the part
  // and the last one after it. At least two values are needed, or the division is by zero.
  const between: Between = (start, end, values) =>
    time.interpolate({
      inputRange: values.map((_, index) => start + ((end - start) * index) / (values.length - 1)),
      outputRange: values,
      extrapolate: 'clamp',
      easing: Easing.inOut(Easing.quad),
    });
  const Picture = pictures[kind];
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Picture between={between} />
    </View>
  );
}

interface PictureProps {
  between: Between;
}

/** Every layer is drawn on a square of 200 by 200. */
function Layer({ style, children }: { style?: Animated.WithAnimatedObject<ViewStyle>; children: ReactNode }) {
  return (
    <Animated.View style={[{ position: 'absolute', width: '100%', height: '100%' }, style]}>
      <Svg width="100%" height="100%" viewBox="0 0 200 200">
        {children}
      </Svg>
    </Animated.View>
  );
}

/**
 * A plain Path can't follow an animated value; the wrapped one can, which strokeDashoffset in
 * Stroke relies on.
 */
const AnimatedPath = Animated.createAnimatedComponent(Path);

interface StrokeProps {
  d: string;
  length: number;
  color?: string;
  width?: number;
  /** How much of the line is still missing: 1 at first, 0 when it is drawn. */
  missing: Animated.AnimatedInterpolation<number>;
}

/**
 * Draws the line by sliding one dash as long as the path into view. For length 77 and width 12 the
 * offset starts at 83, inside the gap that runs from 77 to 166, and ends at 0. The extra half
 * width keeps the round end of the dash hidden at the start. A length shorter than the real path
 * would leave its end undrawn.
 */
function Stroke({ d, length, color = COLOR_WHITE, width = 12, missing }: StrokeProps) {
  return (
    <AnimatedPath
      d={d}
      fill="none"
      stroke={color}
      strokeWidth={width}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeDasharray={[length, length + width]}
      strokeDashoffset={Animated.multiply(missing, length + width / 2)}
    />
  );
}

/**
 * Ends 0.01 beside its start, because an SVG arc whose two ends coincide isn't drawn at all. Its
 * length is 2π × 54, about 339.3, hence the 340 in Disc.
 */
const ring = 'M100 46a54 54 0 1 1-.01 0';

/**
 * The ring is drawn first, and the filled circle starts growing at 0.25, before the ring closes at
 * 0.35. It overshoots to 1.06 halfway and settles at 0.5.
 */
function Disc({ between, color }: PictureProps & { color: string }) {
  return (
    <>
      <Layer>
        <Stroke d={ring} length={340} color={color} width={8} missing={between(0, 0.35, [1, 0])} />
      </Layer>
      <Layer style={{ transform: [{ scale: between(0.25, 0.5, [0, 1.06, 1]) }] }}>
        <Circle cx={100} cy={100} r={56} fill={color} />
      </Layer>
    </>
  );
}

/**
 * Each entry holds x, y and colour. The y also serves as React key, so no two entries may share
 * it.
 */
const confetti = [
  [38, 58, COLOR_YELLOW],
  [62, 26, COLOR_RED_LIGHT],
  [104, 16, COLOR_BLUE],
  [146, 30, COLOR_YELLOW],
  [168, 68, COLOR_PRIMARY],
  [180, 112, COLOR_RED_LIGHT],
  [156, 156, COLOR_BLUE],
  [112, 182, COLOR_YELLOW],
  [62, 172, COLOR_PRIMARY],
  [28, 140, COLOR_RED_LIGHT],
  [18, 98, COLOR_BLUE],
] as const;

/**
 * The confetti lies below the disc and starts at half scale, which puts it within the disc's
 * radius of 56, so it seems to burst out from behind. Even entries become rectangles turned by x
 * degrees, the first one by 38; odd ones become dots.
 */
function Success({ between }: PictureProps) {
  return (
    <>
      <Layer style={{ opacity: between(0.5, 0.6, [0, 1]), transform: [{ scale: between(0.5, 0.9, [0.5, 1.05, 1]) }] }}>
        {confetti.map(([x, y, color], index) =>
          index % 2 ? (
            <Circle key={y} cx={x} cy={y} r={4} fill={color} />
          ) : (
            <Rect
              key={y}
              x={x - 4}
              y={y - 4}
              width={9}
              height={6}
              rx={1}
              fill={color}
              transform={`rotate(${x} ${x} ${y})`}
            />
          ),
        )}
      </Layer>
      <Disc between={between} color={COLOR_PRIMARY} />
      <Layer>
        <Stroke d="M74 102l18 18 34-38" length={77} missing={between(0.45, 0.7, [1, 0])} />
      </Layer>
    </>
  );
}

/**
 * The two strokes of the cross follow each other, meeting at 0.58, and the shake waits until both
 * are done.
 */
function Failure({ between }: PictureProps) {
  // Counted in layout units and not on the 200 grid, so the swing is equally wide at any size. It
  // ends on 0 to leave the picture centred.
  const shake = between(0.75, 1, [0, -7, 7, -4, 4, 0]);
  return (
    <Animated.View style={{ flex: 1, transform: [{ translateX: shake }] }}>
      <Disc between={between} color={COLOR_RED_LIGHT} />
      <Layer>
        <Stroke d="M80 80l40 40" length={57} missing={between(0.45, 0.58, [1, 0])} />
        <Stroke d="M120 80l-40 40" length={57} missing={between(0.58, 0.7, [1, 0])} />
      </Layer>
    </Animated.View>
  );
}

/**
 * Heights of the rows on the sheet; each gets a dot and a line, and the value is also their key.
 */
const lines = [64, 82, 100, 118];

/**
 * The sheet pops up first, then the magnifier wanders over it from 0.2 on. Both shifts list five
 * values, so they turn at the same moments: 0.2, 0.4, 0.6, 0.8 and 1. They end on 0, where the
 * glass rests at its drawn place.
 */
function Review({ between }: PictureProps) {
  return (
    <>
      <Layer style={{ transform: [{ scale: between(0, 0.25, [0.6, 1.04, 1]) }] }}>
        <Circle cx={100} cy={100} r={84} fill={COLOR_TURQUOISE_100} />
        <Rect x={58} y={38} width={84} height={112} rx={8} fill={COLOR_WHITE} />
        {lines.map((y) => (
          <Path key={y} d={`M86 ${y}h40`} stroke={COLOR_GRAY_400} strokeWidth={5} strokeLinecap="round" />
        ))}
        {lines.map((y) => (
          <Circle key={y} cx={73} cy={y} r={4} fill={COLOR_PRIMARY} />
        ))}
      </Layer>
      <Layer
        style={{
          transform: [
            { translateX: between(0.2, 1, [-50, 4, -46, 6, 0]) },
            { translateY: between(0.2, 1, [-50, -44, -16, -6, 0]) },
          ],
        }}
      >
        <Path d="M141 141l20 20" stroke={COLOR_BG_DARK} strokeWidth={11} strokeLinecap="round" />
        <Circle
          cx={122}
          cy={122}
          r={24}
          fill={COLOR_TURQUOISE_BG}
          fillOpacity={0.6}
          stroke={COLOR_BG_DARK}
          strokeWidth={7}
        />
      </Layer>
    </>
  );
}
