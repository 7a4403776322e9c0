import * as Location from 'expo-location';
import { Platform } from 'react-native';

/** In milliseconds. An iPhone needs some ten seconds for its first exact position. */
const TIME_LIMIT = Platform.OS === 'ios' ? 15_000 : 4000;

export interface Position {
  coords: { latitude: number; longitude: number };
}

/**
 * Where the device is now. Fails when the user doesn't allow it, or when nothing is found in time. What is only roughly
 * right, to some hundred metres, is there at once.
 */
export async function getLocation({ isRough = false } = {}): Promise<Position> {
  const { granted } = await Location.requestForegroundPermissionsAsync();
  if (!granted) throw new Error('Permission denied');
  // Android may ask the user to switch location on; he has all the time he needs.
  await Location.enableNetworkProviderAsync();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_found, fail) => {
    timer = setTimeout(() => fail(new Error('Location request timed out')), TIME_LIMIT);
  });
  const { Balanced, High } = Location.Accuracy;
  const found = Location.getCurrentPositionAsync({ accuracy: isRough ? Balanced : High });
  return Promise.race([found, limit]).finally(() => clearTimeout(timer));
}
