import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { create } from 'zustand';

/** In milliseconds: what comes at once is said as one, and a region keeps its words until they have been heard of. */
const GATHERED_FOR = 300;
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

/** Has the phone's screen reader say what has changed on the screen. */
export function announce(words: string) {
  if (!gathered.size)
    setTimeout(() => {
      say([...gathered].join('. '));
      gathered.clear();
    }, GATHERED_FOR);
  gathered.add(words);
}

/** Says a text when it appears, and whenever it changes. */
export function useAnnounced(words: string | false | null | undefined) {
  useEffect(() => {
    if (words) announce(words);
  }, [words]);
}
