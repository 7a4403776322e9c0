import type { OrderScreenParams } from '#/navigation/params/services';
import { orderPrice } from '#/records/prices';
import type { ServiceRecord } from '#/records/services';
import { useSettings } from '#/state/session';
import { useGaragePrice } from './garages';
import type { PriceState } from './prices';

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
  const garage = useGaragePrice(order.garageInfo, { ...order, service });
  // An offer's own price holds, whatever the answers cost otherwise.
  const known = order.DiscountedFixedPrice ? 'known' : asked.is;
  const is: PriceState = garage.isLoading ? 'asking' : garage.hasFailed ? 'failed' : known;
  const { garagePrice } = garage;
  const terms = { garagePrice, isFreeOrder: order.isFreeOrder };
  const cost = service && is === 'known' ? orderPrice(service, order, terms, settings) : null;
  return {
    cost,
    is,
    total: cost && cost.pays,
    isOpen: cost?.isOpen,
    before: cost?.before,
    retry() {
      asked.retry?.();
      garage.retry();
    },
  };
}
