/*
 * Describes the garage's engineers to the shared team components: the wording, the kind of
 * employee and the endpoints to list, read and update them. It is plain data, taken as the team
 * prop by both the list and the details screen.
 */
import { ApiEndpoints } from '#/api/endpoints';
import type { Team } from '#/components/people/team';
import { ENGINEERS } from '#/records/staff';

const { GET_MANY_GARAGE_EMPLOYEE, GET_ONE_GARAGE_EMPLOYEE, UPDATE_ONE_PENDING_GARAGE_EMPLOYEE } = ApiEndpoints;

/** The engineers and technicians who have joined the garage. */
export const engineers: Team<{ EmployeeType: typeof ENGINEERS }> = {
  icon: 'account-hard-hat',
  job: 'Engineer/Technician',
  position: 'edit_profile:technician',
  // A function, since the name stands at a different place in each language's sentence.
  permission: (name) => ({
    en: `${name} would be able to update garage profile if edit permission is given`,
    bn: `এডিট পারমিশন দিলে ${name} গ্যারেজ এর তথ্য আপডেট করতে পারবে`,
  }),
  kind: { EmployeeType: ENGINEERS },
  list: GET_MANY_GARAGE_EMPLOYEE,
  one: GET_ONE_GARAGE_EMPLOYEE,
  update: UPDATE_ONE_PENDING_GARAGE_EMPLOYEE,
};
