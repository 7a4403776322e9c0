import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import type { VehicleRecord } from '#/records/vehicles';
import type { World } from '../../world';
import type { Order, OrderStep } from '../../worlds/orders';
import { known } from '../services';
import { creditCashback } from './payments';
import { take } from './steps';
import { termsOf } from './terms';

const { engineServicing, bikeServicing, carInsurance, bikeInsurance, fitnessHelp } = serviceIds;
/** What a vehicle needs again after its time, by the dates from which that counts. */
const renewals: [dates: (keyof VehicleRecord)[], services: number[]][] = [
  [['LastServicingDate'], [engineServicing, bikeServicing]],
  [['InsuranceExpiryDate'], [carInsurance, bikeInsurance]],
  [['FitnessExpiryDate', 'TaxTokenExpiryDate'], [fitnessHelp]],
];

/** The end of the work, which the history of the vehicle tells of from now on. */
export function finish(order: Order, world: World, details?: Partial<OrderStep>) {
  // Work that was taken up again is known there already.
  const isKnown = order.steps.some(({ StatusId }) => StatusId === orderSteps.done);
  take(orderSteps.done, order, details);
  creditCashback(order, world);
  const { vehicle, ServiceId, fuel } = order;
  if (!vehicle.id || isKnown) return;
  const today = new Date().toISOString();
  const dates = renewals.flatMap(([dates, services]) => (services.includes(ServiceId) ? dates : []));
  const served = world.vehicles.find(({ Id }) => Id === vehicle.id);
  if (served) Object.assign(served, Object.fromEntries(dates.map((date) => [date, today])));
  const { ServiceName, EnglishName } = known(ServiceId);
  world.history.push({
    VehicleId: vehicle.id,
    ServiceName,
    EnglishName,
    CustomerFee: termsOf(order, world).price,
    DisplayDateTime: today,
    FuelType: fuel?.type,
  });
}
