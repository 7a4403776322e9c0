import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { COLOR_GRAY_100 } from './colors';
import { imageRegistry } from './images';

interface Props {
  url: string | null | undefined;
  /** Gives it its size, so that nothing moves when the picture arrives. */
  style: StyleProp<ImageStyle>;
}

/** A vehicle's photo; a drawing in its place when there is none or it can't be loaded. */
export function VehiclePicture({ url, style }: Props) {
  const [broken, setBroken] = useState('');
  const hasPhoto = !!url && url !== broken;
  return (
    <Image
      source={hasPhoto ? { uri: url } : imageRegistry.home_screen.card_list.ic_vehicle}
      onError={() => setBroken(url ?? '')}
      style={[{ backgroundColor: COLOR_GRAY_100, resizeMode: hasPhoto ? 'cover' : 'contain' }, style]}
    />
  );
}
