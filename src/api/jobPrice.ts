import type { OrderScreenParams } from '#/navigation/params/services';
import { orderPrice } from '#/records/prices';
import type { ServiceRecord } from '#/records/services';
import type { ChosenVehicle } from '#/records/vehicles';
import { useSettings } from '#/state/session';
import { ask, isRefusal } from './calls';
import { ApiEndpoints } from './endpoints';
import { useGaragePrice } from './garages';
import { priceFrom, usePrices, type PriceState } from './prices';

/** What a service costs for the kind of vehicle. Without one, and where none is named, its own price holds. */
export function usePriceByVehicle(
  service: ServiceRecord,
  vehicle: ChosenVehicle | null | undefined | false,
  customerphone: string,
) {
  const endpoint = ApiEndpoints.GET_SERVICE_PRICE_BY_VEHICLE_TYPE;
  const question = vehicle && { customerphone, vehicleType: vehicle.VehicleType, serviceId: service.Id };
  const { is, each, retry } = usePrices({
    price: question
      ? {
          ...priceFrom(endpoint, question, ({ servicePrice }) => servicePrice ?? 0),
          ask: () =>
            ask(endpoint, question).catch((error) => {
              if (isRefusal(error)) return {};
              throw error;
            }),
        }
      : 'free',
  });
  return { is, priceByVehicleType: each.price, retry };
}

/** What was asked for the answers of a wizard. */
interface Asked {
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
  asked: Asked = { is: 'known' },
) {
  const settings = useSettings();
  const garage = useGaragePrice(order.garageInfo, { ...order, service });
  // An offer's own price holds, whatever the answers cost otherwise.
  const known = order.DiscountedFixedPrice ? 'known' : asked.is;
  const is: PriceState = garage.isLoading ? 'asking' : garage.hasFailed ? 'failed' : known;
  const { garagePrice } = garage;
  const terms = { garagePrice, isFreeOrder: order.isFreeOrder, priceByVehicleType: asked.priceByVehicleType };
  const cost = service && is === 'known' ? orderPrice(service, order, terms, settings) : null;
  return {
    cost,
    is,
    total: cost && cost.pays,
    isUnpriced: cost?.isUnpriced,
    before: cost?.before,
    retry() {
      asked.retry?.();
      garage.retry();
    },
  };
}
