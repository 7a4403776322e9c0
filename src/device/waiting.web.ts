import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** A browser takes the focus from a disabled button: one that waits keeps it, and only says that it takes no press. */
export function useWaiting(isWaiting = false, disabled = false) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const button = ref.current as unknown as HTMLElement;
    if (isWaiting || disabled) button.setAttribute('aria-disabled', 'true');
    else button.removeAttribute('aria-disabled');
  }, [isWaiting, disabled]);
  return { ref, disabled, ...(isWaiting && { onPress: undefined }) };
}
