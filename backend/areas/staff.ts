/*
 * Lists the people of the caller's garage and lets those who may manage it look at one of them or
 * change his rights. Membership is read from the user's own record, while approvals are kept apart
 * in the world under the national phone number. The handlers start from the caller's colleagues,
 * so the garage is taken from the caller and never from the request. Looking at one person and
 * changing him both pass through employee, which checks the right to manage first.
 */
import type { UserInfoRecord } from '#/records/accounts';
import { nationalPhone } from '#/records/phone';
import { mayManageGarage } from '#/records/roles';
import { approvalNames, approvals } from '#/records/staff';
import { allow, Refusal, type Answers, type Caller } from '../answers';
import type { World } from '../world';

/**
 * A garage of null or 0 matches nobody. Otherwise people without a garage could pass for
 * colleagues of each other.
 */
export const worksAt = ({ Role, ServiceProviderAdditionalInformation }: UserInfoRecord, garage: number | null) =>
  Role === 'sp' && !!garage && ServiceProviderAdditionalInformation?.ServiceProviderId === garage;

/** The people of a garage. */
export const staffOf = (garage: number | null, { users }: World) =>
  Object.values(users).filter((user) => worksAt(user, garage));

/**
 * The caller is among them himself, and the list is empty if he has no garage.
 */
const colleagues = ({ world, user }: Caller) =>
  staffOf(user.ServiceProviderAdditionalInformation?.ServiceProviderId ?? null, world);

const nameOf = ({ Name, Phone }: UserInfoRecord) => Name ?? nationalPhone(Phone);

/**
 * Somebody without an entry counts as active.
 */
const approvalOf = ({ Phone }: UserInfoRecord, world: World) =>
  world.approvals[nationalPhone(Phone)] ?? approvals.active;

/** One of those whose rights the caller has in hand. */
function employee(id: number, caller: Caller) {
  // Comes before the search, so that whoever may not manage learns nothing about which numbers
  // exist.
  allow(mayManageGarage(caller.user));
  const found = colleagues(caller).find(({ Id }) => Id === id);
  if (!found) throw new Refusal('Nobody of your garage has this number');
  return found;
}

export const staff = {
  GET_TECHNICIAN(_sent, caller) {
    const { world, user } = caller;
    // Those whose approval is pending stay in the list; only the caller and the cancelled drop
    // out.
    const others = colleagues(caller).filter((one) => one !== user && approvalOf(one, world) !== approvals.cancelled);
    return { OtherTechnicianListResult: others.map((one) => ({ Id: one.Id, Name: nameOf(one) })) };
  },

  GET_MANY_GARAGE_EMPLOYEE(_sent, caller) {
    const { world, user } = caller;
    allow(mayManageGarage(user));
    return {
      list: colleagues(caller).map((one) => {
        const approval = approvalOf(one, world);
        return {
          Id: one.Id,
          Name: nameOf(one),
          ApprovedChangeRequest: approval,
          ApprovedChangeRequestString: approvalNames[approval][user.CurrentLanguage === 'bengali' ? 'bn' : 'en'],
        };
      }),
    };
  },

  GET_ONE_GARAGE_EMPLOYEE({ Id }, caller) {
    const one = employee(Id, caller);
    return {
      employee: {
        Id,
        Name: nameOf(one),
        Mobile: nationalPhone(one.Phone),
        ApprovedChangeRequest: approvalOf(one, caller.world),
        CanManageGarage: mayManageGarage(one),
      },
    };
  },

  UPDATE_ONE_PENDING_GARAGE_EMPLOYEE({ Id, CanManageGarage, isApproved }, caller) {
    const { world, user } = caller;
    const one = employee(Id, caller);
    // Whoever took the right from himself could never take it back.
    if (one === user) throw new Refusal('Somebody else has to change your own rights');
    // Null puts the request back to pending, true makes it active and false cancels it.
    world.approvals[nationalPhone(one.Phone)] =
      isApproved === null ? approvals.pending : isApproved ? approvals.active : approvals.cancelled;
    // The additional information is surely there: worksAt found this person by the garage named in
    // it.
    one.ServiceProviderAdditionalInformation!.CanManageGarage = CanManageGarage;
    return {};
  },
} satisfies Answers;
