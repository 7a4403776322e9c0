import { finish, useScreen } from '#/navigation';
import type { OrderSuccessParams } from '#/navigation/params/services';
import { showToast } from '#/state/toast';

/**
 * Ends a form on the success screen. Whoever has left it meanwhile stays where he is, and reads the message there; if he
 * comes back to the form, it has ended.
 */
export function useFinish() {
  const screen = useScreen();
  return (params: OrderSuccessParams & { message: string }) => {
    if (screen.isFocused()) return finish(params);
    showToast(params.message, 'success');
    screen.addListener('focus', () => finish(params));
  };
}
