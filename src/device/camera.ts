import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

export type PictureSource = 'camera' | 'gallery';
/** In pixels. */
export interface PictureSize {
  width: number;
  height: number;
}
export interface Picture extends PictureSize {
  uri: string;
}

/**
 * A picture, which the user crops to the given shape if there is one; nothing when he takes none, or doesn't let the app
 * use the camera.
 */
export async function pickPicture(source: PictureSource, shape: PictureSize | false): Promise<Picture | undefined> {
  try {
    if (source === 'camera') await requestCameraPermissionsAsync();
    const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
    const { assets } = await launch(shape ? { allowsEditing: true, aspect: [shape.width, shape.height] } : {});
    return assets?.[0];
  } catch {
    return undefined;
  }
}

/** A small JPEG of the given shape, or the whole picture in its own, and never larger. */
export async function reducePicture({ uri, ...original }: Picture, size: PictureSize, isWhole = false) {
  const steps = ImageManipulator.manipulate(uri);
  if (isWhole) {
    const scale = Math.min(size.width / original.width, size.height / original.height);
    if (scale < 1) steps.resize({ width: Math.round(original.width * scale) });
  } else {
    const crop = centre(original, size);
    steps.crop(crop);
    if (crop.width > size.width) steps.resize(size);
  }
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
function centre(picture: PictureSize, size: PictureSize) {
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
