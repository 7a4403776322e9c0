import AsyncStorage from '@react-native-async-storage/async-storage';

/** What a full device has no room for: it is known at least until the app is closed. */
const unkept = new Map<string, string>();

const allKeys = async () => [...(await AsyncStorage.getAllKeys().catch(() => [])), ...unkept.keys()];

/** Small texts kept on the device. What can't be read counts as absent. */
export const storage = {
  get: async (key: string) => unkept.get(key) ?? AsyncStorage.getItem(key).catch(() => null),
  async set(key: string, value: string) {
    unkept.set(key, value);
    await AsyncStorage.setItem(key, value).then(
      () => unkept.get(key) === value && unkept.delete(key),
      () => {},
    );
  },
  async remove(key: string) {
    unkept.delete(key);
    await AsyncStorage.removeItem(key).catch(() => {});
  },
  /** Several texts in one go. */
  async getAll<Key extends string>(...keys: Key[]) {
    const pairs = await AsyncStorage.multiGet(keys).catch(() => []);
    const kept = Object.fromEntries(pairs) as Partial<Record<Key, string | null>>;
    for (const key of keys) if (unkept.has(key)) kept[key] = unkept.get(key);
    return kept;
  },
  /** All texts under keys that begin so. */
  async startingWith(start: string) {
    return storage.getAll(...(await allKeys()).filter((key) => key.startsWith(start)));
  },
  async clear(except: string[]) {
    const keys = (await allKeys()).filter((key) => !except.includes(key));
    keys.forEach((key) => unkept.delete(key));
    await AsyncStorage.multiRemove(keys).catch(() => {});
  },
};
