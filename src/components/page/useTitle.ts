import { useLayoutEffect } from 'react';
import type { TextKey } from '#/i18n/texts';
import { useScreen } from '#/navigation';

/** A name that fits into a header. */
export const shortTitle = (name: string, longest = 25) =>
  name.length > longest ? `${name.slice(0, longest)}...` : name;

/** The title of a page that is called after what it is opened for. */
export const named = (name: string | null | undefined, longest?: number) =>
  name ? { en: shortTitle(name, longest), bn: shortTitle(name, longest) } : undefined;

/** The title of a service's page: the name that it was opened by, or else this one until the service is read. */
export const serviceTitle =
  (other: TextKey = 'orders:service') =>
  ({ serviceName }: { serviceName?: string }) =>
    named(serviceName) ?? other;

/** Puts into the header of a screen what it is about, once that is known. */
export function useTitle(title: string | null | undefined) {
  const screen = useScreen();
  useLayoutEffect(() => {
    if (title) screen.setOptions({ title });
  }, [screen, title]);
}
