import { useState } from 'react';
import { useTexts } from '#/i18n/texts';
import { leave, useBackAction } from '#/navigation';
import { showToast } from '#/state/toast';
import { AlertDialog } from './AlertDialog';

/** Asks before a form with answers is left. */
export function useLeaveQuestion() {
  const { t } = useTexts();
  /** The way out that somebody has taken. */
  const [wayOut, setWayOut] = useState<() => void>();
  const stay = () => setWayOut(undefined);
  const question = (
    <AlertDialog
      visibility={!!wayOut}
      onRequestClose={stay}
      title={t({ en: 'Leave this form?', bn: 'ফর্মটি ছেড়ে যাবেন?' })}
      message={t({ en: 'Your answers will be lost.', bn: 'আপনার দেওয়া উত্তরগুলো থাকবে না।' })}
      leftButtonText={t('ui:stay')}
      rightButtonText={t('ui:leave')}
      pressRightButton={() => {
        stay();
        wayOut?.();
      }}
      isDestructive
    />
  );
  function askBefore(way: () => void) {
    showToast('');
    setWayOut(() => way);
  }
  return { question, askBefore };
}

/** Asks on the way back from a page, as long as there is something to lose. */
export function LeaveQuestion({ isBegun }: { isBegun: boolean }) {
  const { question, askBefore } = useLeaveQuestion();
  useBackAction(() => askBefore(leave), isBegun);
  return question;
}
