/*
 * Serves the teams of garages and of parts suppliers with the same code: who is on the team, what
 * is known of one member, and changes to his approval and rights. Both kinds of team are found by
 * comparing employers, and a single member is looked up only among the caller's colleagues.
 * Approvals are kept by national phone number for both, but the right to manage is stored in a
 * different place for each. A member who becomes active through a change is told by a
 * notification.
 */
import type { UserInfoRecord } from '#/records/accounts';
import { notificationTypes } from '#/records/messageTypes';
import { nationalPhone } from '#/records/phone';
import { isSupplier } from '#/records/roles';
import { approvalNames, approvals, type SupplierDetails, type SupplierUpdate } from '#/records/staff';
import { allow, inWordsOf, Refusal, type Answers, type Caller } from '../../answers';
import { notify, type News } from '../../notify';
import type { World } from '../../world';
import { approvalOf, employerOf, isToManage, isWorking, worksAt, type Somebody } from '../../belongs';

/** The people of a garage. */
export const staffOf = (garage: number | null, world: World) =>
  Object.values(world.users).filter((user) => worksAt({ user, world }, garage));

/** The phones of the contact centre. */
export const officeOf = ({ users }: World) => Object.keys(users).filter((phone) => users[phone]!.isContactCenterAdmin);

/** Those who have joined the same garage or parts supplier as a user. */
export const colleagues = ({ world, user }: Somebody) => {
  const employer = employerOf({ world, user });
  // Somebody without an employer has no colleagues, not even himself. Without the first condition,
  // two people who both lack one could count as a team.
  return Object.values(world.users).filter((one) => employer && employerOf({ world, user: one }) === employer);
};

/**
 * Only a missing name gives way to the phone number; an empty one is kept.
 */
export const nameOf = ({ Name, Phone }: UserInfoRecord) => Name ?? nationalPhone(Phone);

/** One of the caller's colleagues. */
function employee(id: number, caller: Caller) {
  // Since the search covers the caller's own team, a number from another team gets the same
  // refusal as one that doesn't exist.
  const found = colleagues(caller).find(({ Id }) => Id === id);
  if (!found) throw new Refusal('Nobody on your team has this number');
  return found;
}

/** What tells of somebody's own approval opens his profile. */
export const aboutHim: Pick<News, 'about' | 'opens'> = {
  about: { TypeId: notificationTypes.approval },
  opens: { name: 'EditProfile_Screen' },
};

/**
 * Doesn't look at the approval itself. Whoever calls this has to make sure that something has
 * changed, or the same news goes out again.
 */
export function tellApproved(phone: string, world: World) {
  const title = { en: 'Your request has been approved', bn: 'আপনার রিকোয়েস্ট এপ্রুভ হয়েছে' };
  const text = { en: 'Your profile is up to date now', bn: 'আপনার প্রোফাইল আপডেট হয়েছে' };
  notify(phone, { title, text, ...aboutHim }, world);
}

/**
 * Garages and suppliers both get these rows, and the caller is in them too. The approval is read
 * once, so its number and its words agree.
 */
const rowsOf = (caller: Caller) =>
  colleagues(caller).map((one) => {
    const approval = approvalOf(one, caller.world);
    return {
      Id: one.Id,
      Name: nameOf(one),
      ApprovedChangeRequest: approval,
      ApprovedChangeRequestString: inWordsOf(caller.user, approvalNames[approval]),
    };
  });

/**
 * Phone and Mobile carry the same number.
 */
function detailsOf(Id: number, caller: Caller): SupplierDetails {
  const one = employee(Id, caller);
  const phone = nationalPhone(one.Phone);
  return {
    Id,
    Name: nameOf(one),
    Phone: phone,
    Mobile: phone,
    ApprovedChangeRequest: approvalOf(one, caller.world),
    CanManageGarage: isToManage(one, caller.world),
  };
}

function update({ Id, CanManageGarage, isApproved }: SupplierUpdate, caller: Caller) {
  const { world, user } = caller;
  const one = employee(Id, caller);
  const phone = nationalPhone(one.Phone);
  // Whoever took the right from himself could never take it back.
  if (one === user) throw new Refusal('You can’t change your own permissions');
  // Nobody is put out of his own business by whom he has let into it.
  allow(!one.isGarageOwner && !one.IsPartsSupplierOwner);
  // Has to be read before the next statement overwrites it. Read afterwards, it would equal the
  // new approval, and nobody would ever be told.
  const before = approvalOf(one, world);
  // Null means undecided and is stored as pending; false is a plain no and is stored as cancelled.
  world.approvals[phone] =
    isApproved === null ? approvals.pending : isApproved ? approvals.active : approvals.cancelled;
  // Saving an active member again, say to change only his right to manage, sends nothing.
  if (isApproved && before !== approvals.active) tellApproved(phone, world);
  // A supplier's people have this right in world.managers under their phone, a garage's people in
  // their own record.
  if (isSupplier(one)) world.managers[phone] = CanManageGarage;
  else one.ServiceProviderAdditionalInformation!.CanManageGarage = CanManageGarage;
  return {};
}

export const staff = {
  GET_TECHNICIAN(_sent, caller) {
    const { world, user } = caller;
    // Leaves out the caller and whoever isWorking turns down. Unlike the rows below, this answer
    // has no approvals, only numbers and names.
    const others = colleagues(caller).filter((one) => one !== user && isWorking({ user: one, world }));
    return { OtherTechnicianListResult: others.map((one) => ({ Id: one.Id, Name: nameOf(one) })) };
  },

  GET_MANY_GARAGE_EMPLOYEE: (_sent, caller) => ({ list: rowsOf(caller) }),
  GET_ONE_GARAGE_EMPLOYEE: ({ Id }, caller) => ({ employee: detailsOf(Id, caller) }),
  UPDATE_ONE_PENDING_GARAGE_EMPLOYEE: update,

  /** A supplier's people all see who else belongs to him, and his page. */
  GET_MANY_PARTS_SUPPLIER: (_sent, caller) => ({ list: rowsOf(caller) }),
  GET_ONE_PARTS_SUPPLIER: ({ Id }, caller) => ({ employee: detailsOf(Id, caller) }),
  UPDATE_ONE_PENDING_PARTS_SUPPLIER: update,
} satisfies Answers;
