import type { OrderScreenParams } from '#/navigation/params/services';
import { orderPrice } from '#/records/prices';
import type { ServiceRecord } from '#/records/services';
import type { ChosenVehicle } from '#/records/vehicles';
import { useCustomer } from '#/state/customer';
import { useSettings } from '#/state/session';
import { ApiEndpoints } from './endpoints';
import { useGaragePrice } from './garages';
import { priceFrom, usePrices, type PriceState } from './prices';

/** What a service costs for a kind of vehicle, where that makes a difference. */
export function useVehiclePrice(
  { service, base, roadside }: Partial<OrderScreenParams>,
  vehicle: ChosenVehicle | null | undefined,
  customerphone: string,
) {
  // What a wizard has asked was asked for its vehicle, and help on the road costs the same for all.
  const isForAnyVehicle = typeof base !== 'number' && !roadside;
  const { each, ...price } = usePrices({
    type:
      isForAnyVehicle && service && vehicle
        ? priceFrom(
            ApiEndpoints.GET_SERVICE_PRICE_BY_VEHICLE_TYPE,
            { customerphone, vehicleType: vehicle.VehicleType, serviceId: service.Id },
            ({ servicePrice }) => servicePrice,
          )
        : 'free',
  });
  return { ...price, priceByVehicleType: each.type };
}

/** What was asked for the answers of a wizard. */
interface Asked {
  is: PriceState;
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
  const served = useCustomer(({ customerPhone }) => customerPhone);
  const isOwnPrice = asked.is === 'known' && !order.isFreeOrder;
  const forVehicle = useVehiclePrice({ ...order, service }, isOwnPrice ? order.vehicle : null, served);
  const garage = useGaragePrice(order.garageInfo, { ...order, service });
  // An offer's own price holds, whatever the answers cost otherwise.
  const known = order.DiscountedFixedPrice ? 'known' : asked.is;
  const isAsking = garage.isLoading || forVehicle.is === 'asking';
  const hasFailed = garage.hasFailed || forVehicle.is === 'failed';
  const is: PriceState = isAsking ? 'asking' : hasFailed ? 'failed' : known;
  const { garagePrice } = garage;
  const { priceByVehicleType } = forVehicle;
  const terms = { garagePrice, priceByVehicleType, isFreeOrder: order.isFreeOrder };
  const cost = service && is === 'known' ? orderPrice(service, order, terms, settings) : null;
  return {
    cost,
    is,
    total: cost && cost.pays,
    isOpen: cost?.isOpen,
    before: cost?.before,
    retry() {
      asked.retry?.();
      forVehicle.retry();
      garage.retry();
    },
  };
}
