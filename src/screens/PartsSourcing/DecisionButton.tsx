import { NegativeButton, PositiveButton } from '#/components/basics/Button';
import { useTexts, type AppText } from '#/i18n/texts';

interface Props {
  isAccepted: boolean;
  isSending: boolean;
  /** What takes the acceptance back. */
  cancelText?: AppText;
  onDecide: (isAccepted: boolean) => void;
}

/** The buyer takes a bid with it, or one that he has taken back. */
export function DecisionButton({ isAccepted, isSending, onDecide, cancelText = cancel }: Props) {
  const { t } = useTexts();
  return isAccepted ? (
    <NegativeButton text={t(cancelText)} isLoading={isSending} onPress={() => onDecide(false)} />
  ) : (
    <PositiveButton text={t({ en: 'Accept', bn: 'গ্রহণ করুন' })} isLoading={isSending} onPress={() => onDecide(true)} />
  );
}

const cancel = { en: 'Cancel your bid', bn: 'বিড বাতিল করুন' };
