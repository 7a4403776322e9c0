import { useEffect, type PropsWithChildren } from 'react';
import { isStrayTap, REACH, UNREAD, watchAwaited } from './taps';

function guard(click: MouseEvent) {
  const isStray = isStrayTap(click.clientX, click.clientY, click.timeStamp);
  // The browser knows what is a double click of a mouse, but doesn't count the taps of a finger.
  const isSecond = click.detail > 1 || (click as PointerEvent).pointerType === 'touch';
  if (!isStray || !isSecond) return;
  click.stopPropagation();
  click.preventDefault();
}

/** Lies over the place of the last press for a moment: a mouse's next one, some time after it, is no double click. */
function layShield({ x, y }: { x: number; y: number }) {
  const shield = document.createElement('div');
  const [left, top, size] = [x - REACH, y - REACH, 2 * REACH].map((length) => `${length}px`);
  Object.assign(shield.style, { position: 'fixed', zIndex: 100_000, left, top, width: size, height: size });
  document.body.append(shield);
  setTimeout(() => shield.remove(), UNREAD);
}

/** Keeps the second click of an impatient user from the buttons of the next screen. */
export function TapGuard({ children }: PropsWithChildren) {
  useEffect(() => {
    watchAwaited(layShield);
    addEventListener('click', guard, true);
    return () => removeEventListener('click', guard, true);
  }, []);
  return children;
}
