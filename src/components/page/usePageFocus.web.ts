import { useEffect, useRef } from 'react';

const isCovered = (element: Element) => !!element.closest('[aria-hidden=true]');

/** False as well for what has gone, and for what a closed dialog has given the focus back to below this page. */
function isInUse() {
  const { activeElement, body } = document;
  return !!activeElement && activeElement !== body && !isCovered(activeElement);
}

function focusTitle() {
  const title = [...document.querySelectorAll('h1')].find((heading) => !isCovered(heading));
  if (!title) return;
  Object.assign(title, { tabIndex: -1 }).style.outline = 'none';
  title.focus({ preventScroll: true });
}

/** The title of a new page takes the focus, unless something in it has it; on the way back, what led on gets it again. */
export function usePageFocus(isFocused: boolean) {
  const last = useRef<Element>(null);
  useEffect(() => {
    if (!isFocused) {
      last.current = document.activeElement;
      return;
    }
    const led = last.current?.isConnected && last.current.matches('button, [role]') && (last.current as HTMLElement);
    const settle = () => {
      if (isInUse()) return;
      if (led) led.focus({ preventScroll: true });
      else focusTitle();
    };
    const before = document.activeElement;
    settle();
    // What led here may only go once this page is there, and its title may come with what it reads.
    const changes = new MutationObserver(() => {
      settle();
      if (isInUse() && document.activeElement !== before) changes.disconnect();
    });
    changes.observe(document.body, { childList: true, subtree: true, attributeFilter: ['aria-hidden'] });
    document.addEventListener('focusin', settle);
    return () => {
      changes.disconnect();
      document.removeEventListener('focusin', settle);
    };
  }, [isFocused]);
}

/** The same for one page of a form after the other. */
export function useStepFocus(step: string) {
  useEffect(() => {
    if (!isInUse()) focusTitle();
  }, [step]);
}
