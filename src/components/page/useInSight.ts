import { useIsFocused } from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';

/** False while another page covers this one, or another app. */
export function useInSight() {
  const isInFront = useSyncExternalStore(focusManager.subscribe, () => focusManager.isFocused());
  return useIsFocused() && isInFront;
}
