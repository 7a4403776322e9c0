import { useEffect, useRef, useState, type ReactElement } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR_PRIMARY, COLOR_TURQUOISE_100, COLOR_WHITE } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { useStillness } from '#/device/stillness';
import { useTexts } from '#/i18n/texts';
import { useScreen } from '#/navigation';

interface Props<Slide> {
  slides: Slide[];
  keyOf: (slide: Slide) => string | number;
  /** Its least height as a part of its width; larger texts make all slides higher. Nothing below ever moves. */
  ratio: number;
  /** It turns by itself, except while somebody is on it. */
  turns?: boolean;
  /** The colour of the arrow to the next slide; without one there is no arrow. */
  arrow?: string;
  /** There is one to the slide before, too. */
  hasWayBack?: boolean;
  /** The dots stand in the middle, not at the start. */
  centred?: boolean;
  /** The dots stand on a strong colour. */
  onColor?: boolean;
  children: (slide: Slide) => ReactElement;
}

const TURNS_AFTER = 4000;

/** Cards of which one is seen at a time. After the last comes the first. */
export function Carousel<Slide>({ slides, keyOf, ratio, turns, arrow, hasWayBack, ...more }: Props<Slide>) {
  const { centred, onColor, children } = more;
  const { t } = useTexts();
  const width = useWindowDimensions().width - 2 * CONTENT_SPACING;
  const screen = useScreen();
  const scroller = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  const [isHeld, setHeld] = useState(false);
  const [isInFocus, setInFocus] = useState(false);
  const isStill = useStillness() || isHeld || isInFocus;
  const isMoving = turns && !isStill && slides.length > 1;
  const next = (index + 1) % slides.length;
  const show = (slide: number) => scroller.current?.scrollTo({ x: slide * width });

  useEffect(() => {
    if (!isMoving) return;
    const timer = setInterval(() => {
      if (screen.isFocused()) scroller.current?.scrollTo({ x: next * width });
    }, TURNS_AFTER);
    return () => clearInterval(timer);
  }, [isMoving, next, width, screen]);

  return (
    <View
      onPointerEnter={() => setHeld(true)}
      onPointerLeave={() => setHeld(false)}
      onFocus={() => setInFocus(true)}
      onBlur={() => setInFocus(false)}
      style={[sharedStyles.marginHorizontal, styles.frame]}
    >
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
        onTouchStart={() => setHeld(true)}
        onTouchEnd={() => setHeld(false)}
        onTouchCancel={() => setHeld(false)}
      >
        {slides.map((slide) => (
          <View key={keyOf(slide)} style={{ width, minHeight: width * ratio }}>
            {children(slide)}
          </View>
        ))}
      </ScrollView>
      {slides.length > 1 && (
        <View style={[styles.dots, centred && sharedStyles.centered]}>
          {slides.map((slide, at) => (
            <View
              key={keyOf(slide)}
              style={[
                styles.dot,
                { backgroundColor: at === index ? (onColor ? COLOR_WHITE : COLOR_PRIMARY) : COLOR_TURQUOISE_100 },
                at !== index && onColor && { opacity: 0.6 },
              ]}
            />
          ))}
        </View>
      )}
      {arrow && hasWayBack && slides.length > 1 && (
        <IconButton
          icon="chevron-left"
          label={t({ en: 'Previous', bn: 'আগেরটি' })}
          color={arrow}
          onPress={() => show((index + slides.length - 1) % slides.length)}
          style={[styles.arrow, { left: 0 }]}
        />
      )}
      {arrow && slides.length > 1 && (
        <IconButton
          icon="chevron-right"
          label={t('add_service:next')}
          color={arrow}
          onPress={() => show(next)}
          style={[styles.arrow, { right: 0 }]}
        />
      )}
    </View>
  );
}

/** Holds the place of one whose slides aren't known yet. */
export const LoadingCarousel = ({ ratio }: { ratio: number }) => (
  <Carousel slides={['loading']} keyOf={String} ratio={ratio}>
    {() => (
      <Skeleton style={StyleSheet.absoluteFill}>
        <Shimmer height={200} />
      </Skeleton>
    )}
  </Carousel>
);

const styles = StyleSheet.create({
  frame: { borderRadius: RADIUS.card, overflow: 'hidden' },
  dots: {
    position: 'absolute',
    left: CONTENT_SPACING,
    right: CONTENT_SPACING,
    bottom: 10,
    flexDirection: 'row',
    gap: 6,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: RADIUS.round },
  arrow: { position: 'absolute', top: 0, bottom: 0, width: 44, height: '100%' },
});
