import { isRefusal, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { leave, useScreen } from '#/navigation';
import type { ResourceRequestPayload } from '#/records/sharing';
import { answerTo } from './answerTo';
import { closeRequest } from './closeRequest';

/** Accepts a request, or says no to it, also afterwards. One that is over meanwhile closes, after a word on it. */
export function useAnswer(request: ResourceRequestPayload) {
  const { mutateAsync, isPending, variables } = useSend(ApiEndpoints.SAVE_RESOURCE_SHARING_STATUS);
  const screen = useScreen();
  /** The request is over. Its page closes, also below a message that says so. */
  async function end() {
    if (screen.isFocused()) leave();
    await closeRequest(request);
  }
  async function answer(accepted: boolean) {
    try {
      await mutateAsync(answerTo(request, accepted));
      if (!accepted) await end();
      return accepted;
    } catch (error) {
      if (isRefusal(error)) await end();
      return false;
    }
  }
  const isAccepting = isPending && !!variables && 'Accepted' in variables && variables.Accepted;
  return { answer, end, isPending, isAccepting };
}
