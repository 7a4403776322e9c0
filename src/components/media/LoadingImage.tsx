/*
 * Draws an image in a clipped box and lays a spinner over it between the image's load-start and
 * load-end events. The size and style of the caller go to the box, while the other props pass to
 * the image, which fills that box.
 */
import { useState } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type DimensionValue,
  type ImageProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Spinner } from '#/components/basics/Spinner';

interface Props extends Omit<ImageProps, 'style' | 'width' | 'height'> {
  width?: DimensionValue;
  height?: DimensionValue;
  style?: StyleProp<ViewStyle>;
}

/** A picture from the network: it fills its box, with a spinner over it until it is there. */
export function LoadingImage({ width = '100%', height = '100%', style, resizeMode = 'contain', ...image }: Props) {
  // Starts as false, so nothing spins before the image reports a start. React Native sends
  // onLoadEnd after a failure too, so a broken address doesn't leave the spinner turning.
  const [loading, setLoading] = useState(false);
  return (
    <View style={[{ width, height, overflow: 'hidden' }, style]}>
      <Image
        {...image}
        resizeMode={resizeMode}
        aria-label={image.alt}
        onLoadStart={() => setLoading(true)}
        onLoadEnd={() => setLoading(false)}
        style={styles.picture}
      />
      {loading && <Spinner size={30} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
