import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { create } from 'zustand';

/** In milliseconds: what comes at once is said as one, and a region keeps its words until they have been heard of. */
const GATHERED_FOR = 400;
const KEPT_FOR = 1500;

/** What Android's live region holds. */
export const useSaid = create<{ words: string }>()(() => ({ words: '' }));

const say = Platform.select({
  android(words: string) {
    useSaid.setState({ words });
    setTimeout(() => useSaid.getState().words === words && useSaid.setState({ words: '' }), KEPT_FOR);
  },
  ios: (words: string) => AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true }),
  // Browsers go by the roles of what is shown.
  default: () => {},
});

const gathered = new Set<string>();
let timer: ReturnType<typeof setTimeout>;

/** Has the phone's screen reader say what has changed on the screen, once it rests. What comes back takes it back. */
export function announce(words: string) {
  gathered.add(words);
  clearTimeout(timer);
  timer = setTimeout(() => {
    if (gathered.size) say([...gathered].join('. '));
    gathered.clear();
  }, GATHERED_FOR);
  return () => void gathered.delete(words);
}

/** Whether somebody hears what he doesn't see. Browsers don't tell. */
export const hasScreenReader = async () => Platform.OS !== 'web' && AccessibilityInfo.isScreenReaderEnabled();

/** Says a text when it appears, and whenever it changes; of what changes quickly, only how it ends. */
export function useAnnounced(words: string | false | null | undefined) {
  useEffect(() => (words ? announce(words) : undefined), [words]);
}
