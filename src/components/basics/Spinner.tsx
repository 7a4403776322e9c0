import { useEffect, useState } from 'react';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { COLOR_PRIMARY } from './colors';

/** What is there sooner needs no spinner: it would only flash. */
const PATIENCE = 300;
/** How many are in sight: where one wait follows another, the spinner stays. */
let turning = 0;

/** Says that something is loading, once that takes a while. */
export function Spinner(props: ActivityIndicatorProps) {
  const [isDue, setDue] = useState(() => turning > 0);
  useEffect(() => {
    if (!isDue) {
      const timer = setTimeout(setDue, PATIENCE, true);
      return () => clearTimeout(timer);
    }
    turning++;
    return () => void turning--;
  }, [isDue]);
  return isDue && <ActivityIndicator color={COLOR_PRIMARY} {...props} />;
}
