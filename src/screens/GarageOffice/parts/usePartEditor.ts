import { useMakeWay } from '#/navigation';
import type { PartsSearchParams } from '#/navigation/params/garageOffice';
import { ownGarage } from '#/records/garages';
import { worksForGarage } from '#/records/roles';
import type { PartsPriceRecord } from '#/records/stock';
import { useAuth } from '#/state/session';

/** The form for an offer: a garage changes its own entries and copies what is nobody's; other garages' it leaves alone. */
export function usePartEditor(part: PartsPriceRecord, { jobCardId, commision }: PartsSearchParams) {
  const makeWay = useMakeWay();
  const user = useAuth(({ userInfo }) => userInfo);
  const isEntry = part.Id > 0;
  const isOwn = part.ServiceProviderId === ownGarage(user);
  const opens = worksForGarage(user) && (isOwn || !isEntry);
  return {
    canEdit: opens && isEntry,
    canCopy: opens && !isEntry,
    edit: () =>
      makeWay({ name: 'inventory', params: { modalState: true, fromSearch: true, jobCardId, commision, data: part } }),
  };
}
