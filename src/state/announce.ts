import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { create } from 'zustand';

/** In milliseconds: what comes at once is said as one, and a region keeps its words until they have been heard of. */
const GATHERED_FOR = 400;
const KEPT_FOR = 1500;

/** What the live region of Android phones and browsers holds. */
export const useSaid = create<{ words: string }>()(() => ({ words: '' }));

const say = Platform.select({
  ios: (words: string) => AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true }),
  default(words: string) {
    useSaid.setState({ words });
    setTimeout(() => useSaid.getState().words === words && useSaid.setState({ words: '' }), KEPT_FOR);
  },
});

const gathered = new Set<string>();
let timer: ReturnType<typeof setTimeout>;

/**
 * Has the screen reader say what has changed on the screen, once it rests. What comes back takes it back. Browsers go by
 * the roles of what is shown: they need only the words that are `unseen`.
 */
export function announce(words: string, unseen = false) {
  if (Platform.OS === 'web' && !unseen) return () => {};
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
export function useAnnounced(words: string | false | null | undefined, unseen?: boolean) {
  useEffect(() => (words ? announce(words, unseen) : undefined), [words, unseen]);
}
