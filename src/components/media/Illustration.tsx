import { useWindowDimensions, type ImageProps, type StyleProp, type ViewStyle } from 'react-native';
import { LoadingImage } from './LoadingImage';

interface Props {
  source: ImageProps['source'];
  height: number;
  style?: StyleProp<ViewStyle>;
}

/** Of the screen's height: leaves a small phone room for the words and what follows them. */
const HIGHEST = 0.36;

/** A drawing that goes with words. */
export function Illustration({ source, height, style }: Props) {
  const screen = useWindowDimensions();
  return <LoadingImage source={source} height={Math.min(height, screen.height * HIGHEST)} style={style} />;
}
