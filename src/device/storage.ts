import AsyncStorage from '@react-native-async-storage/async-storage';

/** Small texts kept on the device. What can't be read counts as absent, what can't be written is not kept. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key).catch(() => null),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value).catch(() => {}),
  remove: (key: string) => AsyncStorage.removeItem(key).catch(() => {}),
  /** Several texts in one go. */
  async getAll<Key extends string>(...keys: Key[]) {
    const pairs = await AsyncStorage.multiGet(keys).catch(() => []);
    return Object.fromEntries(pairs) as Partial<Record<Key, string | null>>;
  },
  async clear(except: string[]) {
    const keys = await AsyncStorage.getAllKeys().catch(() => []);
    await AsyncStorage.multiRemove(keys.filter((key) => !except.includes(key))).catch(() => {});
  },
};
