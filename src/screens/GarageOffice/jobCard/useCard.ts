import { useState } from 'react';
import { together, useRead, type Reading } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useOrderAndVehicle } from '#/api/orders';
import { commissionsOf } from '#/records/jobCardMoney';
import { cardStates, isOn } from '#/records/jobCardRights';
import { isClosed, ordered } from '#/records/orderAndCard';
import { rightsTo } from '#/records/orderRights';
import { useAuth } from '#/state/session';

/** An order with its job card; as long as there is none, with what that begins with. */
export function useCard(reqId: number, isSPInitiated: boolean | undefined) {
  const user = useAuth(({ userInfo }) => userInfo);
  const read = useRead(ApiEndpoints.GET_ONE_JOB_CARD, { ServiceRequestId: reqId });
  const { order, row, vehicle, whole } = useOrderAndVehicle(reqId);
  const [isAnew, setAnew] = useState(false);
  const known = read.data?.JobCardResult;
  const mayBegin = rightsTo({ order, row }, user)('makeCard');
  // The garage may put another card in the place of a cancelled one.
  const mayBeginAnew = mayBegin && known?.JobStatus === cardStates.cancelled;
  const card = mayBeginAnew && isAnew ? null : known;
  const commissions = commissionsOf(user, card, isSPInitiated ?? card?.IsSPInitiated ?? !!order?.isSpinitiatedOrder);
  // Nobody can begin a card without knowing what was ordered.
  const page: Reading = card ? read : together(read, whole);
  return {
    user,
    card,
    order,
    row,
    vehicle,
    commissions,
    read,
    page,
    start: row && user && !card ? ordered(row, order?.deliveryDate, commissions.service, user.Phone) : {},
    isGarage: isOn('garage', card, user),
    isOwn: isOn('customer', card, user),
    mayBegin,
    beginAnew: card && mayBeginAnew ? () => setAnew(true) : undefined,
    isClosed: (isExpired: boolean) => (card ? isClosed(card, isExpired, row?.StatusId) : isExpired),
  };
}
