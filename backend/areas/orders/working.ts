/*
 * Answers the calls that move a placed order along: its steps, tasks, technician, payments to the
 * garage, feedback and messages to a driver. Each call that names an order finds it through
 * findOwn for the customer or findServed for the garage's side, checks it, then changes it in
 * place and tells those concerned. Refusals are thrown before the order is changed, so a refused
 * call leaves it as it was. Several calls recognise a repeat of themselves and return without
 * doing the work twice. Steps go through advance, which also moves the job card and dependent
 * orders; only the assignment is taken directly.
 */
import { typedNumber } from '#/i18n/numbers';
import type { TextPair } from '#/i18n/texts';
import { dropsCard } from '#/records/orderAndCard';
import { orderSteps } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { serviceIds } from '#/records/services';
import { Refusal, type Answers } from '../../answers';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { ownGarage } from '../garages';
import { known } from '../services';
import { worksAt } from '../../belongs';
import { staffOf } from '../staff';
import { findOwn, findServed } from './access';
import { tell, tellCustomer, tellGarage, tellSides } from './news';
import {
  checkConfirmed,
  checkReceipt,
  confirmReceipt,
  creditCashback,
  hasPrice,
  isPaid,
  isPaidOnline,
  paymentsBy,
  received,
} from './payments';
import { isCancelled, isDone, isOwnWork, isQuotation, nextSteps, statusOf, stepOf, take } from './steps';
import { advance } from './together';
import { cardOf, termsOf } from './terms';
import { driverOf } from './views';
import { canTake } from './warranty';

/** What the customer says of a step goes along with it. */
const withNote = ({ en, bn }: TextPair, note: string) =>
  note ? { en: `${en}: ${note}`, bn: `${bn}: ${note}` } : { en, bn };

/** Free is the first health check that a vehicle has, not the first that is ordered. */
function giveBackFreeCheck({ ServiceId, fee, vehicle }: Order, { vehicles, formerVehicles }: World) {
  // Former vehicles are searched too, so a vehicle that was removed after ordering still gets its
  // free check back. A health check that had a fee changes nothing.
  const unchecked = [...vehicles, ...formerVehicles].find(({ Id }) => Id === vehicle.id);
  if (unchecked && ServiceId === serviceIds.healthCheck && !fee) unchecked.CallForActionServiceAssumed = false;
}

/** What happens to an order after it was placed. */
export const working = {
  // Offers just what UPDATE_SERVICE_STATUS would accept from a garage, as both rely on nextSteps.
  // The list is empty for a mere quotation and for a visit that waits for its year to be paid.
  GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER: ({ serviceRequestId }, caller) => ({
    list: nextSteps(findServed(serviceRequestId, caller), caller.world).map(({ Id, en, bn }) => ({
      Id,
      Name: en,
      Description: bn,
    })),
  }),

  UPDATE_SERVICE_STATUS({ requestid, statusid, JobCardState, imageUrl, voiceUrl, statusNote }, caller) {
    const { world, phone } = caller;
    const isClaim = statusid === orderSteps.claimed;
    // A claim belongs to the customer; all other steps are for those who serve the order.
    const order = (isClaim ? findOwn : findServed)(requestid, caller);
    // Sent again, because the answer was lost.
    if (order.steps.at(-1)?.StatusId === statusid) return {};
    // Nobody drops a card of which he hasn't read, nor answers a claim that a colleague has answered there.
    const card = cardOf(order, world)?.JobStatus;
    const isAnswer = statusid === orderSteps.refused || statusid === orderSteps.granted;
    // JobCardState is the state that the sender had on the screen, with null for no card. If it is
    // left out, this check is skipped. If null was sent but a card exists by now, a step that
    // would drop that card is refused, as is any answer to a claim.
    const isUnread =
      JobCardState !== undefined && JobCardState !== (card ?? null) && (isAnswer || dropsCard(statusid, card));
    if (!canTake(statusid, order, world) || isUnread)
      throw new Refusal('The order’s status has changed in the meantime. Please check it.');
    // Has to come before the first change below, so that an objection leaves the order untouched.
    if (statusid === orderSteps.cancelled) checkConfirmed(order.RequestId, world);
    // Whoever of the garage takes the first step becomes its technician, but nobody is displaced.
    // A customer from outside the garage doesn't become one by a claim.
    if (worksAt(caller, order.garage)) order.technician ??= phone;
    // The phone in `by` is what isOwnWork later compares with the customer, which decides on
    // credit and feedback. The note is also handed to the job card when its state changes.
    const details = { ImageUrl: imageUrl, voiceUrl, statusNote, by: phone };
    advance(statusid, order, world, details);
    // Only for the order that was named in the call. Orders that advance cancels along with it
    // don't pass here.
    if (statusid === orderSteps.cancelled) giveBackFreeCheck(order, world);
    // The customer's words about a claim go to the garage alone; every other step is announced
    // without its note.
    if (isClaim) tellGarage(order, withNote(stepOf(statusid), statusNote), caller);
    else tellSides(order, stepOf(statusid), caller);
    return {};
  },

  UPDATE_TASK_STATUS({ value, serviceRequestId, isFixed }, caller) {
    // Tasks are told apart by their AttributeName alone, so the first answer of that name is the
    // one marked.
    const answer = findServed(serviceRequestId, caller).answers.find(({ AttributeName }) => AttributeName === value);
    if (!answer) throw new Refusal('This is not part of the order');
    answer.IsFixed = isFixed;
    return {};
  },

  RE_ASSIGN_TECHNICIAN({ ServiceRequestId, ServiceProviderId }, caller) {
    const { world, user } = caller;
    const order = findServed(ServiceRequestId, caller);
    if (isCancelled(order)) throw new Refusal('This order was cancelled');
    // An order without a garage goes to the caller's own, and only staff of that garage can be
    // chosen.
    const garage = order.garage ?? ownGarage(caller)?.Id ?? null;
    const staff = staffOf(garage, world);
    const technician = staff.find(({ Id }) => Id === ServiceProviderId);
    if (!technician) throw new Refusal('This technician works for another garage');
    // Undefined if there was no technician or he isn't among this staff. Then nobody is told below
    // that a colleague has taken over.
    const before = staff.find(({ Phone }) => nationalPhone(Phone) === order.technician);
    const isClaimed = statusOf(order) === 'Warranty Claimed';
    // Keeps a member of staff from putting himself on work that a colleague has completed. A claim
    // opens the work again, so then it is allowed.
    if (technician === user && before && before !== user && isDone(order) && !isClaimed)
      throw new Refusal('A colleague has finished this work');
    // Only the first assignment after a claim keeps who did the original work. Later ones find
    // doneBy set and leave it alone.
    const isNewClaim = isClaimed && order.doneBy === undefined;
    // Must precede the new technician below, or doneBy would name him instead.
    if (isNewClaim) order.doneBy = order.technician;
    order.garage = garage;
    order.technician = nationalPhone(technician.Phone);
    // Asked after the garage is set. It holds only while the order stands at Received; on one that
    // has departed, just the technician changes and no step is added. A repeat that finds the step
    // still open goes on and records it.
    const isUnassigned = nextSteps(order, world).some(({ Id }) => Id === orderSteps.assigned);
    // Sent again, because the answer was lost.
    if (before === technician && !isUnassigned && !isNewClaim) return {};
    if (before && before !== technician)
      tell(
        nationalPhone(before.Phone),
        order,
        { en: 'A colleague does this order now', bn: 'অর্ডারটি এখন আপনার একজন সহকর্মী করবেন' },
        caller,
      );
    tell(
      order.technician,
      order,
      { en: 'This order has been assigned to you', bn: 'অর্ডারটি আপনাকে এসাইন করা হয়েছে' },
      caller,
    );
    // The customer hears of the assignment once, with its step, and not of each change of
    // technician after that.
    if (!isUnassigned) return {};
    take(orderSteps.assigned, order);
    tellCustomer(order, stepOf(orderSteps.assigned), caller);
    return {};
  },

  GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER({ ServiceRequestId }, caller) {
    const order = findServed(ServiceRequestId, caller);
    const { app, garage } = paymentsBy(order);
    // An order that isn't paid online shows the method of the garage's latest payment, but the
    // date is that of the last payment of either kind.
    return {
      PaymentStatus: isPaid(order, caller.world),
      PaymentGateway: isPaidOnline(order, caller.world) ? 'online' : (garage.at(-1)?.gateway ?? null),
      PaymenDate: order.payments.at(-1)?.date ?? null,
      Amount: received(order),
      PaidOnline: received({ payments: app }),
      IsUnpriced: !hasPrice(order, caller.world),
    };
  },

  /** Says what was received all in all, the payments in the app included. The customer pays the rest there. */
  SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER({ ServiceRequestId, Amount, PaymentMethod, Received }, caller) {
    const order = findServed(ServiceRequestId, caller);
    const amount = typedNumber(Amount);
    // Written as a negation so that NaN, which fails every comparison, is refused as well.
    if (!(amount >= 0 && amount < Infinity)) throw new Refusal('This is not an amount');
    if (!['cash', 'pos', 'bkash'].includes(PaymentMethod)) throw new Refusal('A garage can’t be paid this way');
    const { price } = termsOf(order, caller.world);
    if (isQuotation(order, caller.world) || isCancelled(order)) throw new Refusal('There is nothing to pay');
    const { app, garage } = paymentsBy(order);
    const online = received({ payments: app });
    // If 1000 was paid in the app and the price is now 800, a total of 1000 can still be stated.
    // Without a price there is no upper limit.
    if (hasPrice(order, caller.world) && amount > Math.max(price, online))
      throw new Refusal('The amount can’t be more than the order’s price');
    // The garage's share of the total: 1500 in all with 500 from the app leaves 1000. A total of
    // 300 would give -200 and is refused below.
    const own = amount - online;
    const before = received(order);
    // The customer has paid as much in the app while the garage took it, too.
    const isPaidTwice = Received !== undefined && Received < before && order.payments.at(-1)?.gateway === 'online';
    // Sent again, because the answer was lost.
    if (before === amount && !isPaidTwice && (!own || garage.at(-1)?.gateway === PaymentMethod)) return {};
    if (isPaidOnline(order, caller.world) || own < 0) throw new Refusal('This order was paid in the app');
    checkReceipt(order, caller.world, amount);
    // Received is the total that the sender saw. If it differs by now, saving would overwrite a
    // payment he doesn't know of.
    if (Received !== undefined && Received !== before)
      throw new Refusal('Another payment has been noted in the meantime. Please check the amount.');
    // The garage's earlier payments are replaced by a single one, not added to. With 500 from the
    // app and 300 from the garage, a new total of 1500 leaves 500 and 1000, and 700 is confirmed
    // as the difference. A share of zero removes the garage's payments.
    order.payments = own ? [...app, { gateway: PaymentMethod, amount: own, date: new Date().toISOString() }] : app;
    // The difference is negative when the total is corrected downwards. A mere change of method
    // confirms nothing.
    if (before !== amount) confirmReceipt(caller.world, order, amount - before);
    return {};
  },

  SAVE_CUSTOMER_FEEDBACK({ serviceRequestId, review, remark, comment }, caller) {
    const order = findOwn(serviceRequestId, caller);
    // An open warranty claim has a status of its own, so feedback waits until that is answered.
    if (statusOf(order) !== 'Completed') throw new Refusal('This order is not completed yet');
    if (isOwnWork(order)) throw new Refusal('You have done this work yourself');
    if (![1, 2, 3, 4, 5].includes(review)) throw new Refusal('Give one to five stars');
    order.feedback = { review, remark, comment };
    const garage = caller.world.garages.find(({ Id }) => Id === order.garage);
    // The feedback stays on the order even when there is no garage to list it under.
    if (!garage) return {};
    // Whoever thinks again has one opinion, the later.
    garage.reviews = garage.reviews.filter((other) => other.order !== order.RequestId);
    // Goes to the front, so a changed review moves up as the newest. Four and five stars count as
    // a recommendation, three doesn't.
    garage.reviews.unshift({
      order: order.RequestId,
      CustomerName: caller.user.Name ?? '',
      IsRecomened: review > 3,
      FeedbackScore: review,
      writtenOn: new Date().toISOString(),
      ServiceName: known(order.ServiceId).ServiceName,
      Comment: comment ?? '',
    });
    return {};
  },

  CHECK_CUSTOMER_FEEDBACK(_sent, { world, phone }) {
    // Only the customer's last order counts, quotations aside. An older one without feedback isn't
    // asked about again. A Status of true means that there is nothing to ask.
    const last = world.orders.findLast((order) => order.customer === phone && !isQuotation(order, world));
    if (!last || last.feedback || isOwnWork(last) || statusOf(last) !== 'Completed') return { Status: true };
    const { ServiceName, EnglishName } = known(last.ServiceId);
    return {
      serviceId: last.ServiceId,
      serviceRequestId: last.RequestId,
      OrderDateTime: last.orderDate,
      ServiceName,
      ServiceEnglishName: EnglishName,
    };
  },

  VERIFY_VEZIZIDID_TRANSACTION({ serviceRequestId, verifiedByOwner }, caller) {
    const order = findOwn(serviceRequestId, caller);
    if (!order.refuel) throw new Refusal('The picture of the meter hasn’t been sent yet');
    order.refuel.isVerified = verifiedByOwner;
    // Called after either answer, once it is stored on the order.
    creditCashback(order, caller.world);
    return {};
  },

  SEND_FCM_NOTIFICATION_TO_DRIVER({ orderId }, caller) {
    const order = findOwn(orderId, caller);
    const driver = driverOf(order, caller.world);
    if (order.ServiceId !== serviceIds.refuel) throw new Refusal('There is nothing for a driver to do in this order');
    if (!driver) throw new Refusal('This vehicle has no driver now. Please assign one first.');
    const phone = nationalPhone(driver.Phone);
    // A driver on record need not have an account, and the message is addressed to the phone of
    // one.
    if (!caller.world.users[phone])
      throw new Refusal('This driver doesn’t use the app yet. Please ask them to install it.');
    const text = { en: 'Please send the pictures of the meter', bn: 'মিটারের ছবি পাঠিয়ে দিন' };
    tell(phone, order, text, { world: caller.world });
    return {};
  },
} satisfies Answers;
