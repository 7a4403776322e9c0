import * as SecureStore from 'expo-secure-store';
import { storage } from './storage';

/** An iPhone lets the app read them while it is locked, too: location sharing goes on in a pocket. They never leave it. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** An earlier release kept them among the other texts: from there they move here. */
async function takeIn(key: string) {
  const value = await storage.get(key);
  if (value)
    await SecureStore.setItemAsync(key, value, options)
      .then(() => storage.remove(key))
      .catch(() => {});
  return value;
}

/** Texts that nobody but the app may read. */
export const secret = {
  get: async (key: string) => (await SecureStore.getItemAsync(key).catch(() => null)) ?? takeIn(key),
  set: (key: string, value: string) => SecureStore.setItemAsync(key, value, options).catch(() => {}),
  remove: (key: string) => SecureStore.deleteItemAsync(key).catch(() => {}),
};
