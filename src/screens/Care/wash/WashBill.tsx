/*
 * Shows what a wash costs and takes the coupon. An accepted coupon turns the single line into
 * three: a price of 500 with a discount of 50 lists 500, 50 and 450 to pay. The field for a code
 * appears only if the service takes coupons and the price is known and above nothing.
 */
import { useEffect } from 'react';
import type { useCoupon } from '#/api/coupons';
import { Heading } from '#/components/basics/Heading';
import { CouponField } from '#/components/fields/CodeField';
import { Bill } from '#/components/lists/Bill';
import { useTexts } from '#/i18n/texts';
import { goBack } from '#/navigation';
import { takesCoupon } from '#/records/prices';
import { serviceName, type ServiceRecord } from '#/records/services';

interface Props {
  service: ServiceRecord | undefined;
  /** In taka, before the coupon. */
  price: number | null;
  coupon: ReturnType<typeof useCoupon>;
  /** Somebody else was quicker: the customer is taken back to the times that are left. */
  isTimeGone: boolean;
}

export function WashBill({ service, price, coupon: { accepted, discount, field }, isTimeGone }: Props) {
  const { t } = useTexts();
  // Going back waits for an effect, as navigation mustn't start while rendering; it runs when the
  // flag changes, not on each render.
  useEffect(() => {
    if (isTimeGone) goBack();
  }, [isTimeGone]);

  const name = service && t(serviceName(service));
  // Labels the first line once the name has moved up into the heading, or while the service isn't
  // known.
  const sum = t('order_service:total');
  return (
    <>
      {!!accepted && <Heading>{name}</Heading>}
      <Bill
        lines={[
          { label: (!accepted && name) || sum, amount: price },
          ...(accepted && price !== null
            ? [
                { label: t('order_service:discount'), amount: discount },
                { label: t('order_service:pay'), amount: price - discount, is: 'total' as const },
              ]
            : []),
        ]}
      />
      {service && takesCoupon(service) && !!price && <CouponField {...field} />}
    </>
  );
}
