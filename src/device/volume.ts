import { VolumeManager } from 'react-native-volume-manager';

/** Whether the phone plays loud enough to hear itself. If not, it shows how loud it is. */
export async function isLoud() {
  const { volume } = await VolumeManager.getVolume();
  if (volume >= 0.9) return true;
  await VolumeManager.setVolume(volume, { showUI: true });
  return false;
}
