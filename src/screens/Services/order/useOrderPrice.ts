import { useCoupon } from '#/api/coupons';
import { ApiEndpoints } from '#/api/endpoints';
import { useGarages } from '#/api/garages';
import { priceFrom, usePrices, type PriceState } from '#/api/prices';
import type { OrderScreenParams } from '#/navigation/params/services';
import type { GarageInfo, GarageListRequest } from '#/records/garages';
import { addOnOf, orderPrice } from '#/records/prices';
import type { ChosenVehicle } from '#/records/vehicles';
import { isQuoted } from './delivery';

/** Who can do the service, by what he would charge for it. */
export function garageQuestion(
  { service, additionalServiceInformation: answers = {} }: OrderScreenParams,
  vehicle: ChosenVehicle | undefined,
  isDigitalGarage: boolean,
): Omit<GarageListRequest, 'latitude' | 'longitude'> {
  return {
    serviceId: service.Id,
    isDigitalGarage,
    range: isDigitalGarage ? 10_000 : null,
    vehicleType: vehicle?.VehicleType,
    IsBoothForPaintSvc: answers['Painting_Booth Painting'] === 'Yes',
    WithRoofForPaintSvc: answers['Painting_Paint with Roof'] === 'Yes',
    ColorTypeForPaintSvc: answers['Painting_Color Type'] === 'Regular' ? 1 : 2,
  };
}

const DIGITAL = 3;

interface Terms {
  vehicle: ChosenVehicle | undefined;
  customerphone: string;
  garage: GarageInfo | null | undefined;
  /** It was merely that of the order before: this one can do without. */
  isGarageOpen: boolean;
  isFreeOrder: boolean;
  isDelivered: boolean;
  /** As the staff typed it, or asked for it before. */
  staffPrice: number;
  /** The code whose check was asked for. */
  coupon: string;
}

/**
 * What the order costs. Each part of the price is asked for by what it depends on, so that none can belong to another
 * vehicle, customer, garage or coupon.
 */
export function useOrderPrice(params: OrderScreenParams, terms: Terms) {
  const { service, preSetteledCustomerPrice, CashBackAmount, isAddOnSelected, fetchPriceByVehicleType } = params;
  const { vehicle, customerphone, garage, isGarageOpen, isFreeOrder, isDelivered, staffPrice, coupon } = terms;
  const orderWillBeQuot = isQuoted(params);

  const forVehicle = usePrices({
    type:
      fetchPriceByVehicleType && vehicle
        ? priceFrom(
            ApiEndpoints.GET_SERVICE_PRICE_BY_VEHICLE_TYPE,
            { customerphone, vehicleType: vehicle.VehicleType, serviceId: service.Id },
            ({ servicePrice }) => servicePrice,
          )
        : 'free',
  });

  const inTier = useGarages(garageQuestion(params, vehicle, garage?.rankValue === DIGITAL), !!garage);
  const found = inTier.garages.find(({ value }) => value === garage?.value);

  const priceAt = (garagePrice: number | null | undefined, couponDiscount = 0) =>
    orderPrice({
      service,
      preSetteledCustomerPrice,
      CashBackAmount,
      isFreeOrder,
      orderWillBeQuot,
      isDelivered,
      garagePrice,
      couponDiscount,
      addOnPrice: isAddOnSelected ? addOnOf(service)?.AddOnPrice : 0,
      priceByVehicleType: forVehicle.each.type,
      priceFromSP: staffPrice,
    });
  const full = priceAt(found?.GarageSpecificServicePrice);

  const isKnown = forVehicle.is === 'known' && (!garage || !inTier.isLoading);
  const reduction = useCoupon(coupon, service, isKnown && !staffPrice ? full?.price : null);
  const price = priceAt(found?.GarageSpecificServicePrice, reduction.discount);

  const isAsking = forVehicle.is === 'asking' || (!!garage && inTier.isLoading) || reduction.isLoading;
  const hasFailed = forVehicle.is === 'failed' || (!!garage && !isGarageOpen && !!inTier.error) || reduction.hasFailed;
  const is: PriceState = isAsking ? 'asking' : hasFailed ? 'failed' : price ? 'known' : 'unpriced';
  return {
    is,
    price: is === 'known' ? price : null,
    /** What a garage with this price of its own would charge. */
    priceAt,
    /** The garage can do the service for this vehicle. */
    isGarageFound: !!found,
    isGarageLoading: !!garage && inTier.isLoading,
    coupon: reduction,
    retry() {
      forVehicle.retry();
      if (garage && !!inTier.error) void inTier.refetch();
      reduction.retry();
    },
  };
}
