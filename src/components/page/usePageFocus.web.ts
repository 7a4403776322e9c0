import { useEffect, useRef } from 'react';

const isCovered = (element: Element) => !!element.closest('[aria-hidden=true]');

/** The title of a new page takes the focus, unless something in it has it; on the way back, what led on gets it again. */
export function usePageFocus(isFocused: boolean) {
  const last = useRef<Element>(null);
  useEffect(() => {
    const inUse = document.activeElement;
    if (!isFocused) {
      last.current = inUse;
      return;
    }
    if (inUse && inUse !== document.body && !isCovered(inUse)) return;
    const led = last.current?.isConnected && last.current.matches('button, [role]') && last.current;
    const title = [...document.querySelectorAll('h1')].find((heading) => !isCovered(heading));
    if (title) Object.assign(title, { tabIndex: -1 }).style.outline = 'none';
    ((led || title) as HTMLElement | undefined)?.focus({ preventScroll: true });
  }, [isFocused]);
}
