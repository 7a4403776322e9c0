import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { storeImage } from '#/components/basics/images';

interface Props {
  /** The part's own; a drawing stands in for it where there is none, or none any more. */
  uri: string | null | undefined;
  /** Gives it its size, so that nothing moves when the picture arrives. */
  style: StyleProp<ImageStyle>;
}

export function PartPicture({ uri, style }: Props) {
  const [missing, setMissing] = useState('');
  const own = uri?.trim();
  return (
    <Image
      source={{ uri: own && own !== missing ? own : storeImage('images/icons/Parts_Default.png') }}
      onError={() => setMissing(own ?? '')}
      style={[{ resizeMode: 'contain' }, style]}
    />
  );
}
