import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';

/**
 * Whether a code holds by which somebody was invited. What is typed after its check has to be checked anew, and so has
 * every code for another driver.
 */
export function useReferral(typed: string, driver: number | null) {
  const { t } = useTexts();
  const code = typed.trim();
  const { send, answer, sent, isSending } = useSend(ApiEndpoints.CHECK_REFERRAL_CODE, ['driver', driver, 'referral']);
  const isChecked = !!code && !!answer && sent?.ReferralCode === code && sent.ConsumptionForUserId === driver;
  const isAccepted = isChecked && !!answer.IsValid;
  return {
    isAccepted,
    /** Nobody knows yet whether it holds. */
    isUnchecked: !!code && !isChecked,
    /** For its field. */
    shown: {
      isAccepted,
      isChecking: isSending,
      refused: isChecked && !isAccepted ? t({ en: 'Invalid referral code', bn: 'রেফারেল কোড সঠিক নয়' }) : undefined,
      onCheck() {
        const sent = { ReferralCode: code, ConsumptionForUserId: driver };
        send(sent, ({ IsValid }) => IsValid && showToast(t(applied), 'success'));
      },
    },
  };
}

const applied = { en: 'Referral code applied successfully', bn: 'রেফারেল কোড সফল হয়েছে' };
