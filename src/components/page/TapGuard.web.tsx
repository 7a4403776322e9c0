import { useEffect, type PropsWithChildren } from 'react';
import { isStrayTap } from './taps';

function guard(click: MouseEvent) {
  const isStray = isStrayTap(click.clientX, click.clientY, click.timeStamp);
  // The browser knows what is a double click of a mouse, but doesn't count the taps of a finger.
  const isSecond = click.detail > 1 || (click as PointerEvent).pointerType === 'touch';
  if (!isStray || !isSecond) return;
  click.stopPropagation();
  click.preventDefault();
}

/** Keeps the second click of a double click from the buttons of the next screen. */
export function TapGuard({ children }: PropsWithChildren) {
  useEffect(() => {
    addEventListener('click', guard, true);
    return () => removeEventListener('click', guard, true);
  }, []);
  return children;
}
