/*
 * Fills an `AlertDialog` with the fixed texts and the destructive button of a deletion, and leaves
 * deleting and closing to its owner.
 */
import { useTexts } from '#/i18n/texts';
import { AlertDialog } from './AlertDialog';

/**
 * There is no `visibility` here: the question shows as long as it is rendered.
 */
interface Props {
  message: string;
  isLoading: boolean;
  onConfirm: () => void;
  onClose: () => void;
}

/** Asks before something is deleted for good. */
export function DeleteQuestion({ message, isLoading, onConfirm, onClose }: Props) {
  const { t } = useTexts();
  return (
    <AlertDialog
      visibility
      onRequestClose={onClose}
      title={t('alert:confirm_title')}
      message={message}
      isDestructive
      rightButtonText={t('alert:confirm_btn')}
      pressRightButton={onConfirm}
      isLoading={isLoading}
    />
  );
}
