import { orderSteps } from '#/records/orders';
import type { World } from '../../world';
import type { Order, OrderStep } from '../../worlds/orders';
import { known } from '../services';
import { renewals } from '../vehicles/dueService';
import { creditCashback } from './payments';
import { take } from './steps';

/** The end of the work, which the history of the vehicle tells of from now on. */
export function finish(order: Order, world: World, details?: Partial<OrderStep>) {
  take(orderSteps.done, order, details);
  creditCashback(order, world);
  const { vehicle, ServiceId, fuel } = order;
  if (!vehicle.id) return;
  const today = order.steps.at(-1)!.When;
  const dates = renewals.flatMap(([dates, services]) => (services.includes(ServiceId) ? dates : []));
  const served = world.vehicles.find(({ Id }) => Id === vehicle.id);
  if (served) Object.assign(served, Object.fromEntries(dates.map((date) => [date, today])));
  const { ServiceName, EnglishName } = known(ServiceId);
  // Work that was taken up again was called done too early.
  world.history = world.history.filter((entry) => entry.order !== order.RequestId);
  world.history.push({
    VehicleId: vehicle.id,
    order: order.RequestId,
    ServiceName,
    EnglishName,
    DisplayDateTime: today,
    FuelType: fuel?.type,
  });
}
