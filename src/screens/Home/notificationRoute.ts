import type { Destination } from '#/navigation';
import { biddingRoute } from '#/navigation/bidding';
import { routeFromOutside } from '#/navigation/outside';
import { serviceRoute } from '#/navigation/services';
import type { UserInfoRecord } from '#/records/accounts';
import type { NotificationRecord } from '#/records/home';
import { parseStored } from '#/records/json';
import { isDriver } from '#/records/roles';
import { serviceIds } from '#/records/services';

/** What a notification of the list is about, by its type. Push messages have types of their own. */
export function notificationRoute(
  { TypeId, ServiceId, RequestId, JobCardId, ActionId, ScreenName, ScreenParameter }: NotificationRecord,
  user: UserInfoRecord | null,
): Destination | undefined {
  if (ScreenName) return routeFromOutside(ScreenName, parseStored(ScreenParameter), user);
  const order: Destination | undefined = RequestId ? { name: 'OrderStatus', params: { reqId: RequestId } } : undefined;
  switch (TypeId) {
    case 1:
      return { name: 'Update_VehicleInfo' };
    case 2:
    case 5:
      return { name: 'EditProfile_Screen' };
    case 3:
      return ServiceId ? serviceRoute('outside', { Id: ServiceId }, user) : undefined;
    case 4:
      if (ServiceId === serviceIds.steadix && RequestId && ActionId)
        return { name: 'tripEvidence', params: { tripId: RequestId, evidenceId: ActionId } };
      return ServiceId === serviceIds.refuel && isDriver(user) && RequestId
        ? { name: 'VerifiedFuelDriver', params: { serviceName: 'Flexi Fuel', orderid: RequestId, id: ServiceId } }
        : order;
    case 6:
    case 7:
      return { name: 'UserProfile_Screen' };
    case 8:
      return { name: 'loadJobCard', params: { id: JobCardId } };
    case 9:
      return { name: 'HealthProfile', params: { id: ActionId } };
    case 10:
      return order;
    default:
      return biddingRoute(TypeId, ActionId);
  }
}
