import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';

/** Stands where there is no part, or no bid, of that number. */
export function NotFound() {
  const { t } = useTexts();
  return <Notice icon="alert-circle-outline" text={t('garage:noDetails')} />;
}
