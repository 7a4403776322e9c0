import { useTexts } from '#/i18n/texts';
import { finish, openOver, usePage, type Destination } from '#/navigation';
import type { OrderSuccessParams } from '#/navigation/params/services';
import { useServed } from '#/state/served';
import { showToast } from '#/state/toast';

/**
 * Ends a form on the success screen. Whoever has gone on meanwhile reads there that it has ended, and can follow the
 * message to what came of it. Staff may be with the next customer by then: they read whose it was.
 */
export function useFinish() {
  const { t } = useTexts();
  const page = usePage();
  const customer = useServed();
  return (params: OrderSuccessParams & { message: string }, made?: Destination) => {
    if (page.isInFront()) return finish(params, made);
    page.close();
    const { message, btnText, handleSubmit } = params;
    const go = made ? () => openOver(made) : handleSubmit;
    showToast(customer ? `${customer}: ${message}` : message, 'success', go && { text: btnText ?? t('ui:see'), go });
  };
}
