import { orderSteps } from '#/records/orders';
import type { World } from '../../world';
import type { Order, OrderStep } from '../../worlds/orders';
import { known } from '../services';
import { creditCashback } from './payments';
import { take } from './steps';

/** The end of the work, which the history of the vehicle tells of from now on. */
export function finish(order: Order, world: World, details?: Partial<OrderStep>) {
  take(orderSteps.done, order, details);
  creditCashback(order, world);
  const { vehicle, ServiceId, fee, fuel } = order;
  if (!vehicle.id) return;
  const { ServiceName, EnglishName } = known(ServiceId);
  world.history.push({
    VehicleId: vehicle.id,
    ServiceName,
    EnglishName,
    CustomerFee: fee,
    DisplayDateTime: new Date().toISOString(),
    FuelType: fuel?.type,
  });
}
