import type { UserInfoRecord } from './accounts';
import { amountsOf, isOnlyQuoted, isWarrantyClaimable, type OrderListItem, type OrderProcessHistory } from './orders';
import { nationalPhone } from './phone';
import { isContactCentre, isCustomer, isDriver, worksForGarage } from './roles';
import { serviceIds } from './services';

/** An order as far as it is known: a list has its row, its own page the record, too. */
export interface KnownOrder {
  row?: OrderListItem;
  order?: OrderProcessHistory;
}

const statusOf = ({ row, order }: KnownOrder) => order?.orderStatus ?? row?.StatusId;
const isCancelled = (known: KnownOrder) => statusOf(known) === 'Cancelled';
const isCompleted = (known: KnownOrder) => statusOf(known) === 'Completed';

/** A claim is for what was done, at the price that was paid. */
const isOver = (known: KnownOrder) =>
  isCompleted(known) || isCancelled(known) || statusOf(known) === 'Warranty Claimed';

const customerOf = ({ row, order }: KnownOrder) => nationalPhone(order?.customerPhone ?? row?.CustomerPhone ?? '');

const isAsked = (user: UserInfoRecord, { order }: KnownOrder) =>
  !!order?.isvezizididreq && nationalPhone(order.driverPhone ?? '') === nationalPhone(user.Phone);

/**
 * What somebody is to an order: the owner of a garage who has his own car in it is two of these. His role alone decides
 * only where the back end doesn't say more.
 */
const parts = {
  customer(user: UserInfoRecord, known: KnownOrder) {
    const phone = customerOf(known);
    return phone ? phone === nationalPhone(user.Phone) : isCustomer(user) && !isContactCentre(user);
  },
  driver(user: UserInfoRecord, known: KnownOrder) {
    const phone = customerOf(known);
    const isOwners = !phone || phone === nationalPhone(user.CarOwnerPhoneForDriver ?? '');
    return isDriver(user) && (isOwners || isAsked(user, known));
  },
  /** The car's driver by the word of its owner, though he calls himself something else. */
  asked: (user: UserInfoRecord, known: KnownOrder) =>
    !isDriver(user) && !parts.customer(user, known) && isAsked(user, known),
  /** Has somebody else drive the car. */
  employer: (user: UserInfoRecord, known: KnownOrder) => parts.customer(user, known) && !isAsked(user, known),
  /** Does the work: in its garage or on his own. The contact centre acts for a technician who doesn't use the app. */
  server: (user: UserInfoRecord, { row, order }: KnownOrder) =>
    (order ?? row)?.IsServedByReader ?? worksForGarage(user),
  garage: (user: UserInfoRecord, known: KnownOrder) => worksForGarage(user) && parts.server(user, known),
  office: (user: UserInfoRecord) => isContactCentre(user),
};

const isToRefuel = (known: KnownOrder) => !!known.order?.isvezizididreq && !isCompleted(known) && !isCancelled(known);

interface Rule {
  by: (keyof typeof parts)[];
  when?: (known: KnownOrder) => boolean;
}

/** Who may do what with an order, and when. */
const rules = {
  /** In the app; a refuelling is paid at the pump. */
  pay: {
    by: ['customer'],
    when: ({ row }) => !!row && amountsOf(row).due > 0 && row.ServiceId !== serviceIds.refuel && !isOnlyQuoted(row),
  },
  /** Garages name their prices to him who pays them. */
  compare: { by: ['customer', 'office'] },
  review: {
    by: ['customer'],
    when: (known) => isCompleted(known) && !known.order?.isFeedbackGiven && !known.order?.isvezizididreq,
  },
  claim: {
    by: ['customer'],
    when: ({ row, order }) =>
      isWarrantyClaimable(row?.Paid, order?.list ?? []) &&
      // A job card has a warranty of its own.
      !!(order?.CanClaimWarranty || (order?.isFeedbackGiven && !order.HasJobCard)),
  },
  /** The pictures of the meter, which he says are right. */
  checkMeter: { by: ['customer'], when: ({ order }) => !!order?.imageUrl },
  /** Those pictures are still to come. */
  remind: {
    by: ['employer'],
    when: (known) => !!known.order?.isvezizididreq && !known.order.isVerifiedByOwner && !isCancelled(known),
  },
  refuel: { by: ['driver'], when: isToRefuel },
  /** To refuel he needs the role. */
  becomeDriver: { by: ['asked'], when: isToRefuel },
  work: { by: ['server'] },
  /** Put on a job card what is to be done, and at which price. */
  makeCard: {
    by: ['garage'],
    when: (known) => !isOver(known) && !(known.order ?? known.row)?.IsPassedOver,
  },
  /** Say what was done last. What was only asked for a price, or waits for its payment, has no steps yet. */
  step: {
    by: ['server'],
    when: (known) =>
      !known.order?.IsQuotationChild && !known.order?.Year?.AmountDue && !isCompleted(known) && !isCancelled(known),
  },
  assign: { by: ['garage'], when: (known) => !isCancelled(known) },
  /** Note what the garage was paid. */
  receive: { by: ['server'], when: (known) => !known.order?.IsQuotationChild && !isCancelled(known) },
} satisfies Record<string, Rule>;

export type OrderRight = keyof typeof rules;

/** What a user may do with an order. */
export function rightsTo(known: KnownOrder, user: UserInfoRecord | null) {
  return (right: OrderRight) => {
    const { by, when }: Rule = rules[right];
    return !!user && by.some((part) => parts[part](user, known)) && (when?.(known) ?? true);
  };
}

/** What comes first for the reader of an order: of these rights the first that he has. */
const steps = ['refuel', 'becomeDriver', 'checkMeter', 'review', 'remind', 'step'] as const;

/** That step; else he may want to call somebody, unless he is the one who is called. */
export function nextStep(known: KnownOrder, user: UserInfoRecord | null) {
  const may = rightsTo(known, user);
  const isCalled = may('work') && !isOwnOrder(known, user) && !isContactCentre(user);
  return steps.find(may) ?? (isCalled ? 'none' : 'call');
}

export const isOwnOrder = (known: KnownOrder, user: UserInfoRecord | null) => !!user && parts.customer(user, known);

/** Whether the order's job card waits for the user. */
export function awaitsReader(known: KnownOrder, user: UserInfoRecord | null) {
  const { JobCardActionRequiredFromCustomer = false, JobCardActionRequiredFromServiceProvider = false } =
    known.order ?? known.row ?? {};
  const works = rightsTo(known, user)('work');
  return (
    (works && JobCardActionRequiredFromServiceProvider) ||
    ((!works || isOwnOrder(known, user)) && JobCardActionRequiredFromCustomer)
  );
}
