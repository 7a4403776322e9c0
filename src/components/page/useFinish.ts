import { finish, useScreen } from '#/navigation';
import type { OrderSuccessParams } from '#/navigation/params/services';
import { showToast } from '#/state/toast';

/** Ends a form on the success screen. Whoever has left it meanwhile stays where he is, and reads the message there. */
export function useFinish() {
  const screen = useScreen();
  return (params: OrderSuccessParams & { message: string }) =>
    screen.isFocused() ? finish(params) : showToast(params.message, 'success');
}
