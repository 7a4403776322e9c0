import { setStringAsync } from 'expo-clipboard';

/** Keeps a text for pasting. False where that isn't allowed. */
export const copy = (text: string) => setStringAsync(text).catch(() => false);
