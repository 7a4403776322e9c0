import { useEffect, useEffectEvent } from 'react';
import { takesCoupon } from '#/records/prices';
import type { ServiceRecord } from '#/records/services';
import { showToast } from '#/state/toast';
import { failureText, isRefusal, useRead } from './calls';
import { ApiEndpoints } from './endpoints';

/** What a coupon takes off a price of a service. Without a price, or with an empty code, nothing is asked. */
export function useCoupon(coupon: string, service: ServiceRecord | undefined, price: number | null | undefined) {
  const isAsked = !!coupon && !!price && !!service && takesCoupon(service);
  const check = useRead(
    ApiEndpoints.VERIFY_COUPON_CODE,
    { coupon, service: service?.Id ?? 0, serviceprice: price ?? 0 },
    { when: isAsked },
  );
  const accepted = isAsked ? check.data : undefined;
  const refused = isAsked && isRefusal(check.error) ? failureText(check.error) : undefined;
  // It is also checked when the price changes, and then its field may be out of sight.
  const note = accepted?.Note ?? refused;
  const tell = useEffectEvent(() => note && showToast(note, accepted && 'success'));
  useEffect(() => void tell(), [note]);
  return {
    isAccepted: !!accepted,
    discount: accepted && price ? price - accepted.ServicePrice : 0,
    refused,
    isChecking: isAsked && check.isFetching,
    /** Its answer is still to come. */
    isLoading: isAsked && check.isLoading,
    hasFailed: isAsked && check.isLoadingError && !isRefusal(check.error),
    retry: () => void (isAsked && check.isError && check.refetch()),
  };
}
