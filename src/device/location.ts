import * as Location from 'expo-location';
import { Platform } from 'react-native';
import { answered } from './front';

/** In milliseconds. By satellite alone, and on an iPhone, the first exact position takes some ten seconds. */
const TIME_LIMIT = 4000;
const LONG_LIMIT = 15_000;

export interface Position {
  coords: { latitude: number; longitude: number };
}

/** He isn't asked again, as long as satellites find him. */
let refusesNetwork = false;

/**
 * Has the user let the phone be found, or fails. Android may ask him to switch location on, with Google's network for it;
 * he has all the time he needs. Who refuses that network is found by satellite alone. The answer says whether it is quick.
 */
export async function allowLocation() {
  const { granted } = await answered(Location.requestForegroundPermissionsAsync());
  if (!granted) throw new Error('Permission denied');
  if (!refusesNetwork || !(await Location.hasServicesEnabledAsync()))
    refusesNetwork = await answered(Location.enableNetworkProviderAsync()).then(
      () => false,
      () => true,
    );
  if (!(await Location.hasServicesEnabledAsync())) throw new Error('Location is off');
  return Platform.OS === 'android' && !refusesNetwork;
}

/**
 * Where the device is now. Fails when the user doesn't allow it, or when nothing is found in time. What is only roughly
 * right, to some hundred metres, is there at once.
 */
export async function getLocation({ isRough = false } = {}): Promise<Position> {
  const isQuick = await allowLocation();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_found, fail) => {
    timer = setTimeout(() => fail(new Error('Location request timed out')), isQuick ? TIME_LIMIT : LONG_LIMIT);
  });
  const { Balanced, High } = Location.Accuracy;
  const found = Location.getCurrentPositionAsync({
    accuracy: isRough ? Balanced : High,
    mayShowUserSettingsDialog: false,
  });
  return Promise.race([found, limit]).finally(() => clearTimeout(timer));
}
