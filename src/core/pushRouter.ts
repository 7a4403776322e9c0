import type { Destination } from '#/navigation';
import { biddingRoute } from '#/navigation/bidding';
import { anId, routeFromOutside } from '#/navigation/outside';
import { serviceRoute } from '#/navigation/services';
import type { UserInfoRecord } from '#/records/accounts';
import { parseStored } from '#/records/json';
import { pushTypes } from '#/records/messageTypes';
import { isCustomer, isDriver } from '#/records/roles';
import { serviceIds } from '#/records/services';

/** What a push message carries besides its text. */
export interface NotificationPayload {
  /** One of the `pushTypes`. */
  typeid?: string;
  /** The vehicle, health profile, requisition, bid or batch that it is about. */
  actionid?: string;
  tripId?: string;
  evidenceId?: string;
  driverPhone?: string;
  isRunning?: string;
  /** A route to open, and its parameters as JSON text. */
  ScreenName?: string;
  ScreenParameter?: string;
  servicerequestid?: string;
  jobcardid?: string;
  orderid?: string;
}

/** By the kind of message. */
const typeRoutes = new Map<string | undefined, (message: NotificationPayload) => Destination>([
  [
    String(pushTypes.vehicle),
    ({ actionid }) =>
      actionid
        ? { name: 'maintenanceHistory', params: { details: true, vehicle: { Id: Number(actionid) }, fromSP: true } }
        : { name: 'VehicleEntryExit' },
  ],
  [
    String(pushTypes.clip),
    ({ tripId, evidenceId, driverPhone, isRunning }) => ({
      name: 'tripEvidence',
      params: { tripId: Number(tripId), evidenceId: anId(evidenceId), driverPhone, isRunning: isRunning === 'true' },
    }),
  ],
  [String(pushTypes.wallet), () => ({ name: 'Wallet' })],
]);

function orderRoute(orderid: string, user: UserInfoRecord): Destination | undefined {
  const order = parseInt(orderid, 10) || 0;
  if (order < 0) return { name: 'UserProfile_Screen' };
  if (!order) return { name: 'Home_Screen' };
  if (isCustomer(user)) return { name: 'OrderStatus', params: { reqId: order } };
  const refuel = { serviceName: 'Verired Odovev', orderid: order, id: serviceIds.refuel };
  return isDriver(user) ? { name: 'VerifiedFuelDriver', params: refuel } : undefined;
}

/** What the hub calls when there is news of a match, for the provider or for the customer. */
export type MatchNews = 'notifyResource' | 'notifyCustomer';

/** Where these lead their user, if they are for him. */
export function matchRoute(event: MatchNews, news: unknown, user: UserInfoRecord) {
  if (event === 'notifyCustomer') return isCustomer(user) ? routeFromOutside('DriverFound', news, user) : undefined;
  const isOver = (news as { IsCustomerCanceled?: unknown } | null)?.IsCustomerCanceled === true;
  return isDriver(user) ? routeFromOutside(isOver ? 'CustomerRejected' : 'OrderForResource', news, user) : undefined;
}

/** Where a tapped message leads its user, if anywhere: of the rules below the first that applies counts. */
export function NotificationRouter(message: NotificationPayload, user: UserInfoRecord): Destination | undefined {
  const { typeid, actionid, ScreenName, ScreenParameter, servicerequestid, jobcardid, orderid } = message;
  const ofType = typeRoutes.get(typeid);
  if (ofType) return ofType(message);
  const aboutBids = biddingRoute(typeid, actionid);
  if (aboutBids) return aboutBids;
  if (ScreenName) return routeFromOutside(ScreenName, parseStored(ScreenParameter), user);
  if (Number(typeid) === pushTypes.healthProfile) return { name: 'HealthProfile', params: { id: anId(actionid) } };
  if (servicerequestid === String(serviceIds.steadix)) return { name: 'Home_Screen' };
  const [card, service] = [Number(jobcardid), Number(servicerequestid)];
  if (card) return { name: 'loadJobCard', params: { id: card } };
  if (service) return serviceRoute('outside', { Id: service }, user);
  return orderid ? orderRoute(orderid, user) : undefined;
}
