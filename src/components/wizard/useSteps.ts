import { useState } from 'react';

/** Where somebody is in a row of pages. A false one is left out. */
export function useSteps<Page extends object>(pages: Record<string, Page | false>) {
  const [last, turnTo] = useState('');
  /** From these he has gone on. Before that, what a page starts with is no answer. */
  const [passed, setPassed] = useState<string[]>([]);

  const names = Object.keys(pages);
  const shown = names.flatMap((name) => {
    const page = pages[name];
    return page ? [{ name, ...page }] : [];
  });
  // Whoever stands on a page that drops out is taken to the one before it.
  const at = Math.max(
    0,
    shown.findLastIndex(({ name }) => names.indexOf(name) <= names.indexOf(last)),
  );
  const page = shown[at]!;
  return {
    shown,
    at,
    page,
    passed,
    turnTo,
    goOnTo(name: string) {
      setPassed([...passed, page.name]);
      turnTo(name);
    },
  };
}
