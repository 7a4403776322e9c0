import type { DriverRecord } from '#/records/drivers';
import type { Destination } from '.';

/** Whoever isn't monitored yet has no trips to see: his monitoring is ordered first, or paid. */
export function tripsRoute(driver: DriverRecord): Destination {
  const { Id: id, OrderedSteadix, SteadixPaymentPending, SteadixExpiryDate, IsSteadixExpired } = driver;
  if (OrderedSteadix && !(SteadixPaymentPending && !SteadixExpiryDate))
    return { name: 'trips', params: { driverId: id } };
  const { SteadixRequestId: steadixRequestId, SteadixCustomerFee: steadixCustomerFee } = driver;
  const isRenewing = OrderedSteadix ? undefined : IsSteadixExpired;
  return { name: 'Pilotra', params: { id, steadixRequestId, steadixCustomerFee, isRenewing } };
}
