/*
 * Turns one notification record into a destination, or into undefined when it leads nowhere. A
 * page named in the record decides first; without one, the type picks the page and the ids of the
 * record fill its params. The user matters for named pages, services and fuel orders.
 */
import type { Destination } from '#/navigation';
import { biddingRoute } from '#/navigation/bidding';
import { routeFromOutside } from '#/navigation/outside';
import { serviceRoute } from '#/navigation/services';
import type { UserInfoRecord } from '#/records/accounts';
import type { NotificationRecord } from '#/records/home';
import { parseStored } from '#/records/json';
import { notificationTypes as types } from '#/records/messageTypes';
import { isDriver } from '#/records/roles';
import { serviceIds } from '#/records/services';

/** Where a notification of the list leads: to the page that it names, or else by its type. */
export function notificationRoute(
  { TypeId, ServiceId, RequestId, JobCardId, ActionId, ScreenName, ScreenParameter }: NotificationRecord,
  user: UserInfoRecord | null,
): Destination | undefined {
  // This answer is final: when it yields nothing, the type is not tried afterwards.
  if (ScreenName) return routeFromOutside(ScreenName, parseStored(ScreenParameter), user);
  // A missing or zero RequestId leaves this undefined, so that no status page opens without an
  // order.
  const order: Destination | undefined = RequestId ? { name: 'OrderStatus', params: { reqId: RequestId } } : undefined;
  switch (TypeId) {
    case types.vehicles:
      return { name: 'Update_VehicleInfo' };
    case types.profile:
    case types.approval:
      return { name: 'EditProfile_Screen' };
    case types.service:
      return ServiceId ? serviceRoute('outside', { Id: ServiceId }, user) : undefined;
    case types.order:
      // All three must hold for the driver's page; a customer with the same refuel order gets its
      // status page instead.
      return ServiceId === serviceIds.refuel && isDriver(user) && RequestId
        ? { name: 'VerifiedFuelDriver', params: { serviceName: 'Flexi Fuel', orderid: RequestId, id: ServiceId } }
        : order;
    case types.menu:
    case types.otherMenu:
      return { name: 'UserProfile_Screen' };
    case types.jobCard:
      return { name: 'loadJobCard', params: { id: JobCardId } };
    case types.healthProfile:
      return { name: 'HealthProfile', params: { id: ActionId } };
    case types.otherOrder:
      return order;
    default:
      return biddingRoute(TypeId, ActionId);
  }
}
