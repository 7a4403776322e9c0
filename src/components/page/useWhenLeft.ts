import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { watchFront } from '#/device/front';

/** Runs when the user turns away: the control goes, another screen covers it, or the app goes to the background. */
export function useWhenLeft(leave: () => void) {
  const left = useEffectEvent(leave);
  const focused = useIsFocused();
  useEffect(() => {
    if (!focused) left();
  }, [focused]);
  useEffect(() => {
    const end = watchFront((isInFront) => !isInFront && left());
    return () => {
      end();
      left();
    };
  }, []);
}
