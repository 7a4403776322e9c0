import type { KeyboardEvent } from 'react';

/** In a browser the space bar would press buttons only, but not choices, switches and tabs. */
export const spaceKey = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const pressed = event.currentTarget;
    if (event.key !== ' ' || event.target !== pressed || pressed.tagName === 'BUTTON') return;
    // The page would scroll.
    event.preventDefault();
    if (!event.repeat) pressed.click();
  },
};
