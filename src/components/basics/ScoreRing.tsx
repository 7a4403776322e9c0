import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { COLOR_GRAY_200, getStrokeColor } from './colors';
import { Drawn } from './Drawn';
import { sharedStyles } from './styles';
import { Text } from './Text';

interface Props {
  /** Null until there is one. */
  score: number | null;
  size?: number;
  /** Without what stands after its point, which only the ring shows. */
  whole?: boolean;
}

/** A score out of 10, as a ring that is closed that far. */
export function ScoreRing({ score, size = 34, whole }: Props) {
  const written = score === null ? '–' : whole ? Math.floor(score) : score;
  const line = 0.075 * size;
  const radius = (size - line) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: line, fill: 'none' };
  return (
    <Drawn label={score === null ? '–' : `${written}/10`} style={{ width: size, height: size }}>
      <Svg width={size} height={size} style={styles.turned}>
        <Circle {...circle} stroke={COLOR_GRAY_200} />
        {!!score && (
          <Circle {...circle} stroke={getStrokeColor(score)} strokeDasharray={`${(length * score) / 10} ${length}`} />
        )}
      </Svg>
      <View style={[StyleSheet.absoluteFill, sharedStyles.centered]}>
        <Text style={size > 50 ? sharedStyles.textHeading : sharedStyles.smallBoldText}>{written}</Text>
      </View>
    </Drawn>
  );
}

const styles = StyleSheet.create({ turned: { transform: [{ rotate: '-90deg' }] } });
