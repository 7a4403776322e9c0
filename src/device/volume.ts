import { Platform } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';

/** Whether the phone plays loud enough to hear itself, as far as it says. If not, Android shows how loud it is. */
export async function isLoud() {
  const { volume } = await VolumeManager.getVolume().catch(() => ({ volume: 1 }));
  // An iPhone that doesn't say gives 0, and would be silent if it were set to that.
  if (volume >= 0.9 || (Platform.OS === 'ios' && !volume)) return true;
  if (Platform.OS === 'android') await VolumeManager.setVolume(volume, { showUI: true });
  return false;
}
