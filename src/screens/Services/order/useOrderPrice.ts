import { useCoupon, type CouponAnswers } from '#/api/coupons';
import { useGaragePrice } from '#/api/garages';
import { usePriceByVehicle } from '#/api/jobPrice';
import { useAskedPrice, type PriceState } from '#/api/prices';
import type { OrderScreenParams } from '#/navigation/params/services';
import type { GarageInfo } from '#/records/garages';
import { orderPrice } from '#/records/prices';
import type { ChosenVehicle } from '#/records/vehicles';
import type { Form } from '#/state/form';
import { useSettings } from '#/state/session';
import { isQuoted } from './delivery';

interface Terms {
  vehicle: ChosenVehicle | undefined;
  customerphone: string;
  /** The one that gets the order. */
  garage: GarageInfo | null | undefined;
  /** It was merely that of the order before: this one can do without. */
  isGarageOpen: boolean;
  /** The way to who needs help is being found out. */
  isMeasuring: boolean;
  isFreeOrder: boolean;
  isDelivered: boolean;
  typedPrice: number;
  coupon: Form<CouponAnswers>;
  offersCoupon: boolean;
}

/**
 * What the order costs. Each part of the price is asked for by what it depends on, so that none can belong to another
 * vehicle, customer, garage or coupon.
 */
export function useOrderPrice(params: OrderScreenParams, terms: Terms) {
  const { service, asked, roadside } = params;
  const { vehicle, customerphone, garage, isGarageOpen, isMeasuring, coupon, offersCoupon, ...more } = terms;
  const settings = useSettings();

  // What a wizard has asked was asked for its vehicle, and help on the road costs the same for all.
  const isForAnyVehicle = !asked && !roadside;
  const forVehicle = usePriceByVehicle(service, isForAnyVehicle && vehicle, customerphone);
  const inWizard = useAskedPrice(service.Id, asked);
  const inGarage = useGaragePrice(garage, { ...params, vehicle });

  const priceAt = (garagePrice: number | null | undefined, couponDiscount = 0) =>
    orderPrice(
      service,
      { ...params, ...inWizard.parts },
      {
        ...more,
        isQuoted: isQuoted(params),
        garagePrice,
        couponDiscount,
        priceByVehicleType: forVehicle.priceByVehicleType,
      },
      settings,
    );
  const full = priceAt(inGarage.garagePrice);
  const states = [forVehicle.is, inWizard.is];
  const isAsking = states.includes('asking') || inGarage.isLoading || isMeasuring;
  const hasFailed = states.includes('failed') || (inGarage.hasFailed && !isGarageOpen);
  const is: PriceState = isAsking ? 'asking' : hasFailed ? 'failed' : full ? 'known' : 'unpriced';

  const reduction = useCoupon(coupon, {
    service,
    price: is === 'known' ? full?.price : null,
    isOffered: offersCoupon,
  });
  return {
    is,
    /** Without what a coupon takes off, as long as that can't be found out. */
    price: is === 'known' ? priceAt(inGarage.garagePrice, reduction.discount) : null,
    garagePrice: inGarage.garagePrice,
    /** What the order says of it. */
    told: inWizard.told,
    /** What a garage with this price of its own would charge. */
    priceAt,
    /** The garage does the service for this vehicle. */
    isGarageFound: inGarage.isFound,
    isGarageLoading: inGarage.isLoading,
    coupon: reduction,
    retry() {
      forVehicle.retry();
      inWizard.retry();
      inGarage.retry();
      reduction.retry();
    },
  };
}
