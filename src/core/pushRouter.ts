import { apiLanguage, type TextPair } from '#/i18n/texts';
import type { Destination } from '#/navigation';
import type { RouteName } from '#/navigation/params';
import type { Role } from '#/records/accounts';
import { parseStored } from '#/records/json';
import { serviceIds } from '#/records/services';
import { routeFromOutside } from './outsideRoutes';

/** What a push message carries besides its text. */
export interface NotificationPayload {
  /** What the message is about; rule by rule below. */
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
    '1',
    ({ actionid }) =>
      actionid
        ? { name: 'maintenanceHistory', params: { details: true, vehicle: { Id: actionid }, fromSP: true } }
        : { name: 'VehicleEntryExit' },
  ],
  [
    '4',
    ({ tripId, evidenceId, driverPhone, isRunning }) => ({
      name: 'tripEvidence',
      params: { tripId, evidenceId, driverPhone, isRunning },
    }),
  ],
  ['10', () => ({ name: 'Wallet' })],
  ['13', ({ actionid }) => ({ name: 'productSourcingDetails', params: { Id: actionid } })],
  ['14', ({ actionid }) => ({ name: 'BidDetails', params: { Id: actionid } })],
  ['18', ({ actionid }) => ({ name: 'reqPartsListBidding', params: { Id: actionid } })],
  ['19', ({ actionid }) => ({ name: 'reqPartsListBidding', params: { Id: actionid } })],
]);

const serviceRoutes = new Map<string, RouteName>([
  ['2', 'CarWash'],
  ['40', 'TroubleshootService'],
  ['70', 'HealthCheckService'],
  ['82', 'EngineService'],
  ['86', 'TroubleshootServiceBike'],
  ['100', 'LPGConversionService'],
  ['119', 'FitnessHelpService'],
  ['132', 'PaintingService'],
  ['213', 'Vehicles'],
]);

/** The route that a message asks for by name; the driver monitoring is opened without its id. */
function askedRoute(name: string, parameter: string | undefined) {
  const params = parseStored<{ id?: unknown; serviceName?: TextPair | string | null }>(parameter);
  if (typeof params !== 'object' || !params || Array.isArray(params)) return undefined;
  const { id, serviceName } = params;
  const inBoth = typeof serviceName === 'object' && serviceName?.bn ? serviceName : undefined;
  return routeFromOutside(name, {
    ...params,
    id: id === serviceIds.steadix ? null : id,
    serviceName: inBoth?.[apiLanguage() === 'bengali' ? 'bn' : 'en'] ?? serviceName ?? '',
  });
}

function orderRoute(orderid: string, role: Role): Destination | undefined {
  const order = parseInt(orderid, 10) || 0;
  if (order < 0) return { name: 'UserProfile_Screen' };
  if (!order) return { name: 'Home_Screen' };
  if (role === 'customer') return { name: 'OrderStatus', params: { reqId: orderid } };
  const refuel = { serviceName: 'Verired Odovev', orderid, id: serviceIds.refuel };
  return role === 'driver' ? { name: 'VerifiedFuelDriver', params: refuel } : undefined;
}

/** Where a tapped message leads its user, if anywhere: of the rules below the first that applies counts. */
export function NotificationRouter(message: NotificationPayload, role: Role): Destination | undefined {
  const { typeid, actionid, ScreenName, servicerequestid, jobcardid, orderid } = message;
  const ofType = typeRoutes.get(typeid);
  if (ofType) return ofType(message);
  if (ScreenName) return askedRoute(ScreenName, message.ScreenParameter);
  if (Number(typeid) === 9) return { name: 'HealthProfile', params: { id: actionid } };
  if (servicerequestid === String(serviceIds.steadix)) return { name: 'Home_Screen' };
  if (jobcardid) return { name: 'loadJobCard', params: { id: jobcardid } };
  if (servicerequestid) {
    return routeFromOutside(serviceRoutes.get(servicerequestid) ?? 'ServiceDetails_Screen', { id: servicerequestid });
  }
  return orderid ? orderRoute(orderid, role) : undefined;
}
