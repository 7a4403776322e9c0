import * as Location from 'expo-location';

const TIME_LIMIT = 4000;

export interface Position {
  coords: { latitude: number; longitude: number };
}

/** Where the device is now. Fails when the user doesn't allow it, or when no exact position is found in time. */
export async function getLocation(): Promise<Position> {
  const { granted } = await Location.requestForegroundPermissionsAsync();
  if (!granted) throw new Error('Permission denied');
  // Android may ask the user to switch location on; he has all the time he needs.
  await Location.enableNetworkProviderAsync();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_found, fail) => {
    timer = setTimeout(() => fail(new Error('Location request timed out')), TIME_LIMIT);
  });
  const found = Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High });
  return Promise.race([found, limit]).finally(() => clearTimeout(timer));
}
