import { AlertDialog } from '#/components/page/AlertDialog';
import { useTexts } from '#/i18n/texts';

interface Props {
  /** The way out of the form that somebody has taken. */
  wayOut?: () => void;
  onStay: () => void;
}

/** Asks before a form with answers is left. */
export function LeaveQuestion({ wayOut, onStay }: Props) {
  const { t } = useTexts();
  return (
    <AlertDialog
      visibility={!!wayOut}
      onRequestClose={onStay}
      title={t({ en: 'Leave this form?', bn: 'ফর্মটি ছেড়ে যাবেন?' })}
      message={t({ en: 'Your answers will be lost.', bn: 'আপনার দেওয়া উত্তরগুলো থাকবে না।' })}
      leftButtonText={t({ en: 'Stay', bn: 'থাকুন' })}
      rightButtonText={t({ en: 'Leave', bn: 'ছেড়ে যান' })}
      pressLeftButton={onStay}
      pressRightButton={() => {
        onStay();
        wayOut?.();
      }}
      isDestructive
    />
  );
}
