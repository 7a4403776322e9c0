import { useTexts } from '#/i18n/texts';
import type { ServiceRecord } from '#/records/services';
import { lazy } from './lazy';

const Html = lazy(() => import('#/components/basics/Html'));

/** What a service includes, in the words of the back end; nothing if it has none. */
export function ServiceDescription({ service }: { service: ServiceRecord }) {
  const { isBn } = useTexts();
  const html = isBn ? service.Description : service.EnglishDescription;
  return html?.trim() ? <Html html={html} /> : null;
}
