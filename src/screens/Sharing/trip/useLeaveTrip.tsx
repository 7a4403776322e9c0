/*
 * Catches the back action of the page that uses it and opens a dialog instead of leaving. The
 * caller must draw the returned element, or going back would seem to do nothing. Only the dialog's
 * right button leaves; closing it just hides the question.
 */
import { useState } from 'react';
import { AlertDialog } from '#/components/page/AlertDialog';
import { useTexts } from '#/i18n/texts';
import { leave, useBackAction } from '#/navigation';

/** Asks before a trip is left that isn't paid yet. */
export function useLeaveTrip() {
  const { t } = useTexts();
  const [asks, setAsking] = useState(false);
  const stay = () => setAsking(false);
  useBackAction(() => setAsking(true));
  return (
    <AlertDialog
      visibility={asks}
      onRequestClose={stay}
      title={t({ en: 'Leave this trip?', bn: 'ট্রিপটি ছেড়ে যাবেন?' })}
      message={t({
        en: 'It stays open until it is paid, and is shown again when you next start the app.',
        bn: 'পেমেন্ট না হওয়া পর্যন্ত ট্রিপটি খোলা থাকবে, পরের বার অ্যাপ চালু করলে আবার দেখতে পাবেন।',
      })}
      leftButtonText={t('ui:stay')}
      rightButtonText={t('ui:leave')}
      pressRightButton={leave}
    />
  );
}
