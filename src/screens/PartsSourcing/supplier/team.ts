/*
 * Describes the supplier's team to the shared components for people: icon, wording, and the
 * endpoints for the list, a single member and updates. The list and the details screen use this
 * same object, so a change here reaches both.
 */
import { ApiEndpoints } from '#/api/endpoints';
import type { Team } from '#/components/people/team';

const { GET_MANY_PARTS_SUPPLIER, GET_ONE_PARTS_SUPPLIER, UPDATE_ONE_PENDING_PARTS_SUPPLIER } = ApiEndpoints;

/** Whoever has joined the supplier's business. */
export const team: Team = {
  icon: 'account-group',
  job: 'Parts Suppiler',
  position: { en: 'Parts Suppiler', bn: 'পার্টস সাপ্লাইয়ার' },
  permission: (name) => ({
    en: `${name} would be able to update parts info if edit permission is given`,
    bn: `এডিট পারমিশন দিলে ${name} পার্টসের এর তথ্য আপডেট করতে পারবে`,
  }),
  kind: {},
  list: GET_MANY_PARTS_SUPPLIER,
  one: GET_ONE_PARTS_SUPPLIER,
  update: UPDATE_ONE_PENDING_PARTS_SUPPLIER,
};
