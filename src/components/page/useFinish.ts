import { useTexts } from '#/i18n/texts';
import { finish, openOver, usePage, type Destination } from '#/navigation';
import type { OrderSuccessParams } from '#/navigation/params/services';
import { showToast } from '#/state/toast';

/**
 * Ends a form on the success screen. Whoever has gone on meanwhile reads there that it has ended, and can follow the
 * message to what came of it.
 */
export function useFinish() {
  const { t } = useTexts();
  const page = usePage();
  return (params: OrderSuccessParams & { message: string }, made?: Destination) => {
    if (page.isInFront()) return finish(params);
    page.close();
    const { message, btnText, handleSubmit } = params;
    const go = made ? () => openOver(made) : handleSubmit;
    showToast(message, 'success', go && { text: btnText ?? t({ en: 'See', bn: 'দেখুন' }), go });
  };
}
