import { useTexts } from '#/i18n/texts';
import { lazy } from './lazy';

const Html = lazy(() => import('#/components/basics/Html'));

interface Described {
  /** HTML, in Bengali and in English. */
  Description: string | null;
  EnglishDescription: string | null;
}

/** What a service includes, in the words of the back end; nothing if it has none. */
export function ServiceDescription({ service: { Description, EnglishDescription } }: { service: Described }) {
  const { isBn } = useTexts();
  const html = isBn ? Description || EnglishDescription : EnglishDescription || Description;
  return html?.trim() ? <Html html={html} /> : null;
}
