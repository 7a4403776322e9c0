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
  code: string;
  onCode: (code: string) => void;
  onCheck: () => void;
  /** Somebody else was quicker: the customer is taken back to the times that are left. */
  isTimeGone: boolean;
}

export function WashBill({ service, price, coupon, code, onCode, onCheck, isTimeGone }: Props) {
  const { t } = useTexts();
  useEffect(() => {
    if (isTimeGone) goBack();
  }, [isTimeGone]);

  const { isAccepted, discount, isChecking, refused } = coupon;
  const name = service && t(serviceName(service));
  const sum = t('order_service:total');
  return (
    <>
      {isAccepted && <Heading>{name}</Heading>}
      <Bill
        lines={[
          { label: (!isAccepted && name) || sum, amount: price },
          ...(isAccepted && price !== null
            ? [
                { label: t('order_service:discount'), amount: discount },
                { label: t('order_service:pay'), amount: price - discount, is: 'total' as const },
              ]
            : []),
        ]}
      />
      {service && takesCoupon(service) && !!price && (
        <CouponField
          value={code}
          onChange={onCode}
          onCheck={onCheck}
          isAccepted={isAccepted}
          isChecking={isChecking}
          refused={refused}
        />
      )}
    </>
  );
}
