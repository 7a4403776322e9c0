import * as SecureStore from 'expo-secure-store';

/** Texts that nobody but the app may read. */
export const secret = {
  get: (key: string) => SecureStore.getItemAsync(key).catch(() => null),
  set: (key: string, value: string) => SecureStore.setItemAsync(key, value).catch(() => {}),
  remove: (key: string) => SecureStore.deleteItemAsync(key).catch(() => {}),
};
