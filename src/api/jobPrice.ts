import type { OrderScreenParams } from '#/navigation/params/services';
import { orderPrice } from '#/records/prices';
import type { ServiceRecord } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useSettings } from '#/state/session';
import { isRefusal, useRead } from './calls';
import { ApiEndpoints } from './endpoints';
import { useGaragePrice } from './garages';
import { useAskedPrice, type PriceState } from './prices';

/** What a service costs for the kind of vehicle. Without one, and where none is named, its own price holds. */
export function usePriceByVehicle(
  service: ServiceRecord,
  vehicle: ChosenVehicle | null | undefined | false,
  customerphone: string,
) {
  const when = !!vehicle;
  const question = {
    customerphone,
    vehicleType: vehicle ? vehicle.VehicleType : vehicleTypes.car,
    serviceId: service.Id,
  };
  const read = useRead(ApiEndpoints.GET_SERVICE_PRICE_BY_VEHICLE_TYPE, question, { when });
  const isKnown = !when || !!read.data || isRefusal(read.error);
  const is: PriceState = isKnown ? 'known' : read.isFetching ? 'asking' : 'failed';
  return {
    is,
    priceByVehicleType: when ? read.data?.servicePrice : null,
    retry: () => is === 'failed' && read.refetch(),
  };
}

/** How far what the price depends on is known. */
interface Terms {
  is: PriceState;
  priceByVehicleType?: number | null;
  retry?: () => void;
}

/**
 * What an order costs by what is chosen before its form opens, which is given the same parts. The garage that gets it
 * may have a price of its own.
 */
export function useJobPrice(
  service: ServiceRecord | undefined,
  order: Partial<OrderScreenParams>,
  given: Terms = { is: 'known' },
) {
  const settings = useSettings();
  const garage = useGaragePrice(order.garageInfo, { ...order, service });
  const asked = useAskedPrice(service?.Id, order.asked);
  // An offer's own price holds, whatever the answers cost otherwise.
  const known = order.DiscountedFixedPrice ? 'known' : given.is === 'known' ? asked.is : given.is;
  const is: PriceState = garage.isLoading ? 'asking' : garage.hasFailed ? 'failed' : known;
  const { garagePrice } = garage;
  const terms = { garagePrice, isFreeOrder: order.isFreeOrder, priceByVehicleType: given.priceByVehicleType };
  const cost = service && is === 'known' ? orderPrice(service, { ...order, ...asked.parts }, terms, settings) : null;
  return {
    cost,
    is,
    total: cost && cost.pays,
    isUnpriced: cost?.isUnpriced,
    before: cost?.before,
    retry() {
      given.retry?.();
      asked.retry();
      garage.retry();
    },
  };
}
