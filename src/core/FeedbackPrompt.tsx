import { useEffect, useRef } from 'react';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { isCovered } from '#/components/page/ToastBanner';
import { navigate } from '#/navigation';
import { isCustomer } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { delayHomePrompts } from '#/state/homePrompts';
import { useAuth } from '#/state/session';
import { useAtHome } from './useAtHome';

const SHOWN_AFTER = 1000;

/** Leads a customer to the review of his finished order. */
export function FeedbackPrompt() {
  const { isLoggedin, userInfo } = useAuth();
  const forCustomer = isCustomer(userInfo);
  /** The order that he was last asked about. */
  const asked = useRef(0);
  const { data: order, refetch } = useRead(ApiEndpoints.CHECK_CUSTOMER_FEEDBACK, {}, { when: forCustomer });
  const isOpen = !!order?.serviceRequestId && !order.Status && order.serviceId !== serviceIds.refuel;
  const isDue = useAtHome(forCustomer && isOpen);

  useEffect(() => () => void delayHomePrompts(0), [isLoggedin]);

  // A profile that was read anew is the moment to look for orders that ended meanwhile.
  useEffect(() => {
    if (forCustomer) void refetch({ cancelRefetch: false });
  }, [forCustomer, userInfo, refetch]);

  useEffect(() => {
    if (!isDue || !order) return;
    const { serviceRequestId: id, ServiceEnglishName: en = '', ServiceName: bn = '' } = order;
    if (!id || asked.current === id) return;
    const timer = setInterval(() => {
      if (isCovered()) return;
      asked.current = id;
      clearInterval(timer);
      navigate('Feedback', { id, name: { en, bn } });
    }, SHOWN_AFTER);
    return () => clearInterval(timer);
  }, [order, isDue]);

  return null;
}
