/*
 * Shows a garage the vehicles that passed its gate and those it has served, and keeps track of
 * which of its people are checked in. The lists and the checking in go by the garage that
 * ownGarage finds for the caller. Who is at work is a plain list of phones in world.checkedIn,
 * which one handler reads and the other rewrites. Checking in can also fix where the garage
 * stands, and the distance is measured only after that.
 */
import { nationalPhone } from '#/records/phone';
import { allow, Refusal, type Answers } from '../../answers';
import { isManager } from '../../belongs';
import { period } from '../../period';
import type { World } from '../../world';
import { distanceTo, ownGarage } from '../garages';
import { described, ownerOf } from '../vehicles';

/** In kilometres: how far from its garage somebody is still in it. */
const PREMISES = 0.3;

/** Who and what comes to a garage. */
export const gate = {
  GET_MANY_TRAFFIC_ACTIVITY({ garage_id, PageNumber, PageSize, entry_state, StartDate, EndDate }, caller) {
    const garage = ownGarage(caller);
    // The garage's number arrives as text, and any garage but the caller's own is refused.
    allow(!!garage && String(garage.Id) === garage_id);
    // One of the two dates is enough to limit the days; with neither, all passages count.
    const days = StartDate || EndDate ? period(StartDate, EndDate) : null;
    // Without an entry_state each passage is compared with its own state and so stays in.
    const passages = caller.world.passages
      .filter((one) => one.garage === garage.Id && (entry_state ?? one.entry_state) === one.entry_state)
      .filter(({ date_time }) => !days || days.isWithin(date_time));
    return {
      list: passages
        .slice(PageNumber * PageSize, (PageNumber + 1) * PageSize)
        .map((passage) =>
          isKnown(passage, caller.world) ? passage : { ...passage, VehicleId: null, UnDetected: true },
        ),
      TotalPages: Math.ceil(passages.length / PageSize),
    };
  },

  GET_SERVICED_VEHICLES({ CustomerPhone, PageSize }, caller) {
    const { world } = caller;
    const garage = ownGarage(caller);
    allow(!!garage);
    // A set of vehicle numbers keeps the lookup below quick. As the list is made from the vehicles
    // and not from the orders, one that came five times appears once.
    const served = new Set(world.orders.filter((order) => order.garage === garage.Id).map(({ vehicle }) => vehicle.id));
    return {
      List: world.vehicles
        .filter((one) => served.has(one.Id) && (!CustomerPhone || ownerOf(one) === nationalPhone(CustomerPhone)))
        .slice(0, PageSize)
        .map((one) => ({ ...described(world, one), id: one.Id })),
    };
  },

  GET_SERVICE_PROVIDER_CHECK_IN_OUT_STATUS: (_sent, { world, phone }) => ({
    IsCheckedIn: world.checkedIn.includes(phone),
  }),

  SAVE_SERVICE_PROVIDER_CHECK_IN_OUT({ Lattitude, Longitude, IsCheckIn }, caller) {
    const { world, phone } = caller;
    const garage = ownGarage(caller);
    // Where a new garage stands is known once its owner first goes to work.
    if (garage && !garage.Latitude && isManager(caller)) Object.assign(garage, { Latitude: Lattitude, Longitude });
    // An unknown distance counts as endless and is refused. This goes for checking out as well as
    // in, and exactly 0.3 is still inside.
    if (!garage || (distanceTo(garage, Lattitude, Longitude) ?? Infinity) > PREMISES)
      throw new Refusal('You are not at your garage');
    // Takes the phone out first in either case, so that checking in twice leaves it in the list
    // once.
    world.checkedIn = world.checkedIn.filter((one) => one !== phone);
    if (IsCheckIn) world.checkedIn.push(phone);
    return { IsCheckedIn: IsCheckIn };
  },
} satisfies Answers;

/** A vehicle that was sold has another owner, and another record: nobody has named that one yet. */
const isKnown = ({ VehicleId }: World['passages'][number], { vehicles }: World) =>
  vehicles.some(({ Id }) => Id === VehicleId);
