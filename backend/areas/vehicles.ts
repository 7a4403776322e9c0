/*
 * Answers for a customer's vehicles, comparing phones in their national form, and for the calling
 * user's drivers without their owner field; finding no vehicles gives null.
 */
import { nationalPhone, type Answers } from '../world';

export const vehicles = {
  GET_VEHICLES({ customerphone }, { world, user }) {
    const owner = nationalPhone(customerphone ?? user.Phone);
    const own = world.vehicles.filter(({ CustomerPhone }) => nationalPhone(CustomerPhone ?? '') === owner);
    return { Vehicles: own.length ? own : null };
  },

  GET_DRIVER_LIST: (_sent, { world, user }) => ({
    list: world.drivers.filter(({ owner }) => owner === user.Phone).map(({ owner, ...driver }) => driver),
  }),
} satisfies Answers;
