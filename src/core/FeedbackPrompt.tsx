import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { ask, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { isCovered } from '#/components/page/ToastBanner';
import { allowMessages, dropPushToken, pushToken } from '#/device/push';
import { navigate } from '#/navigation';
import { isCustomer } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { delayHomePrompts } from '#/state/homePrompts';
import { useAuth } from '#/state/session';
import { useAtHome } from './useAtHome';

const SHOWN_AFTER = 1000;

/** Asks for the permission to notify at the first start, and says at each sign-in where the user can be reached. */
async function register(isLoggedin: boolean) {
  if (!isLoggedin) return allowMessages();
  const firebaseToken = await pushToken();
  if (firebaseToken) await ask(ApiEndpoints.SAVE_FIREBASE_TOKEN, { firebaseToken });
  return null;
}

/** Tells the back end where to push messages to, and leads a customer to the review of his finished order. */
export function FeedbackPrompt() {
  const { isLoggedin, userInfo } = useAuth();
  const forCustomer = isCustomer(userInfo);
  const isAtHome = useAtHome();
  /** The order that he was last asked about. */
  const asked = useRef(0);
  const { data: order, refetch } = useRead(ApiEndpoints.CHECK_CUSTOMER_FEEDBACK, {}, { when: forCustomer });

  // As a question it is asked again when it failed: with the network, or when the app comes back to the front.
  useQuery({
    queryKey: ['messages', isLoggedin],
    queryFn: () => register(isLoggedin),
    staleTime: Infinity,
  });

  useEffect(
    () => () => {
      void delayHomePrompts(0);
      if (isLoggedin) void dropPushToken();
    },
    [isLoggedin],
  );

  // A profile that was read anew is the moment to look for orders that ended meanwhile.
  useEffect(() => {
    if (forCustomer) void refetch({ cancelRefetch: false });
  }, [forCustomer, userInfo, refetch]);

  useEffect(() => {
    if (!forCustomer || !order?.serviceRequestId || order.Status || order.serviceId === serviceIds.refuel) return;
    const { serviceRequestId: id, ServiceEnglishName: en = '', ServiceName: bn = '' } = order;
    if (!isAtHome || asked.current === id) return;
    const timer = setInterval(() => {
      if (isCovered()) return;
      asked.current = id;
      clearInterval(timer);
      navigate('Feedback', { id, name: { en, bn } });
    }, SHOWN_AFTER);
    return () => clearInterval(timer);
  }, [forCustomer, order, isAtHome]);

  return null;
}
