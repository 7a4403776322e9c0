import { useRead } from '#/api/calls';
import { useCoupon, type CouponAnswers } from '#/api/coupons';
import { ApiEndpoints } from '#/api/endpoints';
import { priceFrom, usePrices, type PriceState } from '#/api/prices';
import type { GarageInfo } from '#/records/garages';
import type { ServiceRecord } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import type { Form } from '#/state/form';

interface Wash {
  vehicle: ChosenVehicle | null;
  garage: GarageInfo | undefined;
  service: ServiceRecord | undefined;
  comesHome: boolean;
  form: Form<CouponAnswers>;
}

/** What a wash costs in a garage or at the customer's, with and without a coupon. */
export function useWashPrice({ vehicle, garage, service, comesHome, form }: Wash) {
  const question = {
    GarageId: garage?.value ?? 0,
    vehicleId: !vehicle || 'isNew' in vehicle ? null : vehicle.Id,
    vehicleType: vehicle?.VehicleType ?? vehicleTypes.car,
  };
  const when = !!vehicle && !!garage;
  const price = usePrices({
    wash: when && priceFrom('wash', question),
  });
  const { data: terms } = useRead(ApiEndpoints.GET_CAR_WASH_GARAGE_PRICE, question, { when });
  const way = (comesHome && service?.HomeDeliveryFee) || 0;
  const total = price.total === null ? null : price.total + way;
  const coupon = useCoupon(form, { service, price: total });
  const is: PriceState = coupon.isLoading ? 'asking' : coupon.hasFailed ? 'failed' : price.is;
  return {
    /** Of the wash alone. */
    wash: price.total,
    /** With the way to the customer, before the coupon: it is sent along, and the back end takes it off. */
    total,
    coupon,
    /** How many washes the customer has had since the last free one. */
    done: terms?.NumberOfCompletedCarWash,
    /** As the form shows it. */
    shown: {
      is,
      total: total && total - coupon.discount,
      before: terms?.PriceBeforeDiscount && terms.PriceBeforeDiscount + way,
      retry() {
        price.retry();
        coupon.retry();
      },
    },
  };
}
