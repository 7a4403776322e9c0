import { useState } from 'react';

/**
 * Where somebody is in a row of pages. A false one is left out. Those before the one that it `opensAt` are answered
 * already.
 */
export function useSteps<Page extends object>(pages: Record<string, Page | false>, opensAt = '') {
  const [last, turnTo] = useState(opensAt);
  const names = Object.keys(pages);
  const answered = names.slice(0, Math.max(0, names.indexOf(opensAt)));
  /** From these he has gone on. Before that, what a page starts with is no answer. */
  const [passed, setPassed] = useState<string[]>([]);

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
    passed: [...answered, ...passed],
    isBegun: passed.some((name) => name !== 'intro'),
    turnTo,
    goOnTo(name: string) {
      setPassed([...passed, page.name]);
      turnTo(name);
    },
  };
}
