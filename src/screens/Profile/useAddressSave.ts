/*
 * Wraps the address call for the screens that save one, adding the toasts and a follow-up step.
 */
import { CallFailed, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import type { AddressSavePayload } from '#/api/records/addresses';
import { useTexts, type TextPair } from '#/i18n/texts';
import { showToast } from '#/state/toast';

/** Saves an address and says how that went; a refusal goes without a word. */
export function useAddressSave() {
  const { t } = useTexts();
  const { mutate, isPending } = useSend(ApiEndpoints.SAVE_ADDRESS, [ApiEndpoints.GET_ADDRESS_LIST]);
  const save = (address: AddressSavePayload, success: TextPair, next?: () => void) =>
    mutate(address, {
      // The follow-up runs after a success only, so a failed save leaves the user where he was.
      onSuccess() {
        showToast(t(success), 'success');
        next?.();
      },
      onError(error) {
        // A refusal ends here without a toast; any other error gets the general text.
        if (error instanceof CallFailed && error.refused) return;
        showToast(t({ en: 'Something went wrong!', bn: 'কিছু একটা সমস্যা হয়েছে!' }));
      },
    });
  return { save, isSaving: isPending };
}
