import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';

/** In place of a driver who was deleted meanwhile. */
export function DriverGone() {
  const { t } = useTexts();
  return <Notice icon="account-off" text={t({ en: 'This driver is gone', bn: 'ড্রাইভারটি আর নেই' })} />;
}
