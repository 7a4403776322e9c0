import { kilometres } from '#/records/distance';
import { isSuch } from '#/records/hiredVehicles';
import { isInWay } from '#/records/matches';
import { nationalPhone } from '#/records/phone';
import { resourceIds } from '#/records/resources';
import type { SearchedDay, ShareDay, ShareSlot } from '#/records/sharing';
import type { World } from '../../world';
import type { Match, Share } from '../../worlds/sharing';
import { shareOf, stateOf } from './standing';

/** The driver or the vehicle that is shared; a driver who offers himself may have no record. */
export const driverOf = ({ ResourceId, ResourceType }: Share, { drivers }: World) =>
  ResourceType === resourceIds.DRIVER ? drivers.find(({ Id }) => Id === ResourceId) : undefined;
export const vehicleOf = ({ ResourceId, ResourceType }: Share, { vehicles }: World) =>
  ResourceType === resourceIds.DRIVER ? undefined : vehicles.find(({ Id }) => Id === ResourceId);

/** Whom to ask for what is shared: for a driver without the app his owner. */
export const speakerFor = (share: Share, world: World) =>
  world.users[share.provider] ? share.provider : nationalPhone(driverOf(share, world)?.owner ?? share.provider);

const isOn = ({ isActive }: { isActive: boolean }) => isActive;

/** Somebody is there from one hour to another, maybe past midnight or all day. Who needs him at any time names none. */
const isFrom = (time: string | null, { fromTime, toTime }: ShareSlot) =>
  !time || !fromTime || !toTime || (time >= fromTime && (time < toTime || toTime <= fromTime));
const isPastMidnight = (time: string | null, { fromTime, toTime }: ShareSlot) =>
  !!time && !!fromTime && !!toTime && toTime <= fromTime && time < toTime;

/** On each day that is asked for he has to be there when it begins. The hours past midnight are those of the evening. */
export function fits({ dayTime }: Share, wanted: (ShareDay | SearchedDay)[]) {
  const offered = (day: number) =>
    dayTime
      ?.filter(isOn)
      .find(({ id }) => id === day % 7)
      ?.slots?.filter(isOn) ?? [];
  return wanted.every(({ id, slots }) =>
    slots.every(
      ({ fromTime }) =>
        offered(id).some((slot) => isFrom(fromTime, slot)) ||
        offered(id + 6).some((slot) => isPastMidnight(fromTime, slot)),
    ),
  );
}

export const distanceTo = ({ Lattitude, Longitude }: Share, { search }: Match) =>
  kilometres(
    { latitude: search.Lattitude, longitude: search.Longitude },
    { latitude: Lattitude ?? 0, longitude: Longitude ?? 0 },
  );

/** What was offered is gone with its vehicle or driver, and has to be of the kind that is wanted. */
function isSuitable(share: Share, { search }: Match, world: World) {
  if (share.ResourceType !== search.ResourceType) return false;
  if (share.ResourceId === null) return true;
  const vehicle = vehicleOf(share, world);
  if (share.ResourceType === resourceIds.VEHICLE) return !!vehicle && isSuch(vehicle.VehicleType, search);
  return !!(vehicle ?? driverOf(share, world));
}

/** Nothing is promised to two customers for the same hours. */
export const isFree = (share: Share, match: Match, world: World) =>
  !world.matches.some(
    (other) =>
      other !== match &&
      other.state === 'accepted' &&
      shareOf(other, world) === share &&
      isInWay(stateOf(other, world), other.search, match.search),
  );

/** How lately somebody was asked in vain for the same; -1 if he wasn't. */
const turnOf = ({ ResourceProfileId }: Share, { silent = [] }: Match) => silent.lastIndexOf(ResourceProfileId);

/** The nearest provider who wasn't asked yet, and is free then. Nobody hires what he offers himself. */
export const nextFor = (match: Match, world: World) =>
  world.shares
    .filter(
      (share) =>
        share.IsAvailable &&
        ![share.provider, driverOf(share, world)?.owner].includes(match.customer) &&
        !match.asked.includes(share.ResourceProfileId) &&
        isSuitable(share, match, world) &&
        fits(share, match.search.dayTime) &&
        isFree(share, match, world),
    )
    .sort(
      (one, other) => turnOf(one, match) - turnOf(other, match) || distanceTo(one, match) - distanceTo(other, match),
    )[0];
