import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

export type PictureSource = 'camera' | 'gallery';
/** In pixels. */
export interface PictureSize {
  width: number;
  height: number;
}
interface Picture extends PictureSize {
  uri: string;
}

/** A picture in the given shape; nothing when the user takes none, or doesn't let the app use the camera. */
export async function pickPicture(source: PictureSource, { width, height }: PictureSize): Promise<Picture | undefined> {
  try {
    if (source === 'camera') await requestCameraPermissionsAsync();
    const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
    const { assets } = await launch({ allowsEditing: true, aspect: [width, height] });
    return assets?.[0];
  } catch {
    return undefined;
  }
}

/** A small JPEG of the given shape, and never larger. */
export async function reducePicture({ uri, ...original }: Picture, size: PictureSize) {
  const crop = centre(original, size);
  const steps = ImageManipulator.manipulate(uri).crop(crop);
  if (crop.width > size.width) steps.resize(size);
  const image = await steps.renderAsync();
  const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.5 });
  // A full photo takes much of a small phone's memory: it doesn't wait for the garbage collector.
  steps.release();
  image.release();
  return { uri: saved.uri, name: saved.uri.split('/').pop()! };
}

/**
 * The largest part of a picture that has the shape of `size`, from its middle: in a browser the user can't crop at all,
 * on an iPhone only to a square.
 */
export function centre(picture: PictureSize, size: PictureSize) {
  const scale = Math.min(picture.width / size.width, picture.height / size.height);
  const width = Math.round(size.width * scale);
  const height = Math.round(size.height * scale);
  return {
    width,
    height,
    originX: Math.floor((picture.width - width) / 2),
    originY: Math.floor((picture.height - height) / 2),
  };
}
