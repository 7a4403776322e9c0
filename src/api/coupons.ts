import { useEffect, useEffectEvent } from 'react';
import { takesCoupon } from '#/records/prices';
import type { ServiceRecord } from '#/records/services';
import type { Form } from '#/state/form';
import { showToast } from '#/state/toast';
import { failureText, isRefusal, useRead } from './calls';
import { ApiEndpoints } from './endpoints';

/** A code that takes something off a price counts once its check was asked for. */
export interface CouponAnswers {
  coupon: string;
  checkedCoupon: string;
}
export const noCoupon: CouponAnswers = { coupon: '', checkedCoupon: '' };

interface Job {
  service: ServiceRecord | undefined;
  /** Nothing is asked without one. */
  price: number | null | undefined;
  /** False while its field is out of sight: what was typed before doesn't count. */
  isOffered?: boolean;
}

/** What the coupon of a form takes off the price of a service. */
export function useCoupon({ answers, answer }: Form<CouponAnswers>, { service, price, isOffered = true }: Job) {
  const typed = isOffered ? answers.coupon.trim() : '';
  const coupon = isOffered ? answers.checkedCoupon : '';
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

  const retry = () => void (isAsked && check.isError && check.refetch());
  /** Asks about what was typed. Whether nobody knows yet what that takes off. */
  function ask() {
    if (typed !== answers.checkedCoupon) answer({ checkedCoupon: typed });
    return !!typed && typed !== answers.checkedCoupon;
  }
  return {
    /** Also without a check. */
    typed,
    accepted: accepted ? coupon : '',
    discount: accepted && price ? price - accepted.ServicePrice : 0,
    refused,
    /** Its answer is still to come. */
    isLoading: isAsked && check.isLoading,
    hasFailed: isAsked && check.isLoadingError && !isRefusal(check.error),
    retry,
    ask,
    field: {
      value: answers.coupon,
      onChange: (coupon: string) => answer({ coupon, checkedCoupon: '' }),
      onCheck: () => (typed === answers.checkedCoupon ? retry() : void ask()),
      isChecking: isAsked && check.isFetching,
      isAccepted: !!accepted,
      refused,
    },
  };
}
