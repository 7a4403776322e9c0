import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { storeImage } from '#/components/basics/images';

interface Props {
  /** The part's own; a drawing stands in for it where there is none. */
  uri: string | null | undefined;
  /** Gives it its size, so that nothing moves when the picture arrives. */
  style: StyleProp<ImageStyle>;
}

export const PartPicture = ({ uri, style }: Props) => (
  <Image
    source={{ uri: uri?.trim() || storeImage('images/icons/Parts_Default.png') }}
    style={[{ resizeMode: 'contain' }, style]}
  />
);
