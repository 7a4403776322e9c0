import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { allowMessages, clearMessages, dropPushToken, pushToken } from '#/device/push';
import { storage } from '#/device/storage';
import { useAuth } from '#/state/session';

/** Whose messages find this phone. It stays known after his sign-out, until the push service has taken back his token. */
const RECEIVER = 'messagesFor';

/** Whether messages can find the phone. */
async function register(phone: string | undefined) {
  const receiver = await storage.get(RECEIVER);
  if (receiver && receiver !== phone) {
    await dropPushToken();
    await storage.remove(RECEIVER);
  }
  if (!phone) return allowMessages();
  const firebaseToken = await pushToken();
  if (!firebaseToken) return false;
  await storage.set(RECEIVER, phone);
  await ask(ApiEndpoints.SAVE_FIREBASE_TOKEN, { firebaseToken });
  return true;
}

let last: Promise<unknown> = Promise.resolve();

/** One user after the other: what is given back of the last one must not be the token of the next. */
function inTurn<Answer>(run: () => Promise<Answer>) {
  const turn = last.then(run);
  last = turn.catch(() => {});
  return turn;
}

/**
 * Asks for the permission to notify at the first start, and says at each sign-in where the user can be reached. With his
 * sign-out that ends, and what he was told goes from the phone.
 */
export function useMessages() {
  const phone = useAuth(({ userInfo }) => userInfo?.Phone);
  // As a question it is asked again until they can: with the network, or when the app comes back to the front.
  useQuery({
    queryKey: ['messages', phone],
    queryFn: () => inTurn(() => register(phone)),
    staleTime: ({ state }) => (state.data ? Infinity : 0),
  });
  useEffect(
    () =>
      useAuth.subscribe(({ userInfo }, { userInfo: last }) => {
        if (last && last.Phone !== userInfo?.Phone) void clearMessages();
      }),
    [],
  );
}
