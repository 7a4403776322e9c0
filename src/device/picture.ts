import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { shareAsync } from 'expo-sharing';
import { Platform, Share } from 'react-native';

/** The picture as a file, in place of an earlier one. */
function write(base64: string) {
  const file = new File(Paths.cache, 'torvana.png');
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  return file.uri;
}

/** From Android 11 on, an app may add pictures without asking. */
const mayAdd = async () =>
  (Platform.OS === 'android' && Platform.Version >= 30) || (await requestPermissionsAsync(true)).granted;

/** Puts a PNG into the phone's gallery; false when the user doesn't allow it, or there is no room. */
export async function savePicture(base64: string) {
  try {
    if (!(await mayAdd())) return false;
    await Asset.create(write(base64));
    return true;
  } catch {
    return false;
  }
}

/** Hands a PNG to the phone's share sheet. Android's takes no text along with it. */
export async function sharePicture(base64: string, title: string, message: string) {
  const url = write(base64);
  const shared =
    Platform.OS === 'ios'
      ? Share.share({ title, message, url })
      : shareAsync(url, { mimeType: 'image/png', dialogTitle: title });
  await shared.catch(() => {});
}
