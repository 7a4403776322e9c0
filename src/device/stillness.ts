import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Whether nothing may move by itself: the user wants less motion, or has the screen read to him. */
export function useStillness() {
  const [isCalm, setCalm] = useState(false);
  const [isRead, setRead] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setCalm);
    const calm = AccessibilityInfo.addEventListener('reduceMotionChanged', setCalm);
    // No browser tells.
    if (Platform.OS === 'web') return () => calm.remove();
    void AccessibilityInfo.isScreenReaderEnabled().then(setRead);
    const reader = AccessibilityInfo.addEventListener('screenReaderChanged', setRead);
    return () => {
      calm.remove();
      reader.remove();
    };
  }, []);
  return isCalm || isRead;
}
