import { AlertDialog } from '#/components/page/AlertDialog';
import { useTexts } from '#/i18n/texts';

interface Props {
  message: string;
  onLeave: () => void;
  onRetry: () => void;
}

/** Says that no money was taken. Its buttons lead away; a press beside it starts anew. */
export function PaymentFailed({ message, onLeave, onRetry }: Props) {
  const { t } = useTexts();
  return (
    <AlertDialog
      visibility
      title={t('bkash:failed')}
      message={message}
      pressLeftButton={onLeave}
      rightButtonText={t('alert:ok')}
      pressRightButton={onLeave}
      onRequestClose={onRetry}
    />
  );
}
