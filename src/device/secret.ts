import * as SecureStore from 'expo-secure-store';

/** An iPhone lets the app read them while it is locked, too: location sharing goes on in a pocket. They never leave it. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** Texts that nobody but the app may read. */
export const secret = {
  get: (key: string) => SecureStore.getItemAsync(key).catch(() => null),
  set: (key: string, value: string) => SecureStore.setItemAsync(key, value, options).catch(() => {}),
  remove: (key: string) => SecureStore.deleteItemAsync(key).catch(() => {}),
};
