import { useLayoutEffect } from 'react';
import { useScreen } from '#/navigation';

/** A name that fits into a header. */
export const shortTitle = (name: string, longest = 25) =>
  name.length > longest ? `${name.slice(0, longest)}...` : name;

/** The title of a page that is called after what it is opened for. */
export const named = (name: string | null | undefined, longest?: number) =>
  name ? { en: shortTitle(name, longest), bn: shortTitle(name, longest) } : undefined;

/** Puts the name of what a screen is about into its header. */
export function useTitle(name: string | undefined, longest?: number) {
  const screen = useScreen();
  useLayoutEffect(() => {
    if (name) screen.setOptions({ title: shortTitle(name, longest) });
  }, [screen, name, longest]);
}
