import { AlertDialog } from '#/components/page/AlertDialog';
import { useTexts, type TextPair } from '#/i18n/texts';

interface Props {
  visibility: boolean;
  onRequestClose: () => void;
  /** What else the user should know. */
  more?: TextPair;
  /** For days, or every week. */
  isForDays?: boolean;
  cancel: () => void;
  isCancelling?: boolean;
}

/** Asks before a match is cancelled. Whoever means only today reads that the whole hire ends. */
export function CancelQuestion({ more, isForDays, cancel, isCancelling, ...dialog }: Props) {
  const { t } = useTexts();
  const message = [t(sure), more && t(more), isForDays && t(allDays)].filter(Boolean).join(' ');
  return (
    <AlertDialog
      {...dialog}
      isDestructive
      title={t('alert:confirm_title')}
      message={message}
      leftButtonText={t('edit_profile:techn_no')}
      rightButtonText={t('edit_profile:techn_yes')}
      pressRightButton={cancel}
      isLoading={isCancelling}
    />
  );
}

const sure = { en: 'Are you sure you want to cancel?', bn: 'আপনি কি সত্যিই বাতিল করতে চান?' };
const allDays = { en: 'All further days are cancelled, too.', bn: 'সামনের সব দিনও বাতিল হয়ে যাবে।' };
