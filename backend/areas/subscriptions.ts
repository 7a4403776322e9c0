/*
 * Prices, sells, lists and moves a year of services for a vehicle. A sale becomes one parent order
 * and one order for each visit, tied to it by ParentId, while the vehicle keeps the parent's
 * number in ServiceCalendarId. The price calls tell what a year costs; the sale works out prices
 * again and refuses a year offered for less. The later calls find the year through these links and
 * read or move the days of its visits. Everything is kept in the caller's world, and the sale and
 * the move check what they were sent before they write.
 */
import { dayText, daysFrom, parseDate, slashedDay, today } from '#/i18n/dates';
import { parseStored } from '#/records/json';
import { deliveryTypes, type AdditionalInfoEntry } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { servicePrice } from '#/records/prices';
import { defaultAddress, homeAddress } from '#/records/savedAddresses';
import { serviceIds } from '#/records/services';
import { getStaticConfig } from '#/records/staticConfig';
import type { CalendarDelivery, CalendarServiceSelection, ServiceCalendarRequest } from '#/records/subscriptions';
import type { VehicleType } from '#/records/vehicles';
import { Refusal, type Answers, type Caller } from '../answers';
import { mayOrderForOthers, worksAt } from '../belongs';
import type { World } from '../world';
import type { Order } from '../worlds/orders';
import { spotOf } from './addresses';
import { findOrder } from './orders/access';
import { orderedForYou, tell, tellGarage, tellSides } from './orders/news';
import { addOrder, keepOrder, sentBefore } from './orders/placing';
import { suggestedGarages } from './orders/providers';
import { engineParts } from './orders/shownPrices';
import { isOver } from './orders/steps';
import { moveTo, termsOf } from './orders/terms';
import { newDay } from './orders/times';
import { known, priceByVehicleType } from './services';
import { cancelUnpaidYear, findServed, hasYear, ownerOf } from './vehicles';

/** The services of a year that have no fixed price elsewhere. */
const { carInsurance, bikeInsurance, fitnessHelp } = serviceIds;
const papers: Record<number, number> = { [carInsurance]: 1100, [bikeInsurance]: 600, [fitnessHelp]: 2500 };
/**
 * Also the list of what a sale accepts. The engine's service is admitted there separately, because
 * its price depends on the parts chosen and no single unit price fits.
 */
const yearly = [2, 3, 4, 39, 61, 68, 69, 119, 171, 183, 185, 194, 216, 217, 219, 220];
/**
 * A fixed price in papers comes first, then the price for the vehicle's type. Without a type, or
 * where that price is missing or 0, the general price of the service is taken.
 */
function priceOf(id: number, type: VehicleType | null) {
  const service = known(id);
  return papers[id] ?? ((type && priceByVehicleType(service, type)) || servicePrice(service));
}
/** What protects all year does so from its first day. */
const covers = [61, carInsurance, bikeInsurance, 219, 220];

type Selected = Pick<CalendarServiceSelection, 'selected'>;

/** How often a year the service is done, and, of the engine's, how often its plugs are changed. */
const countsOf = ({ selected }: Selected) => String(selected).split(',').map(Number);

/** The visits: plugs are changed along with the oil. */
const timesOf = (entry: Selected) => Math.max(...countsOf(entry));

/**
 * Throws a Refusal unless each count is a whole number from 0 to 12: '4,1' passes, '-1,1' and 0.1
 * don't. The upper limit also bounds how many orders a sale creates. Entries with 0 pass; the sale
 * drops them itself.
 */
function selections(json: string) {
  const list = parseStored<CalendarServiceSelection[]>(json);
  const isSound = (entry: CalendarServiceSelection) =>
    countsOf(entry).every((count) => Number.isInteger(count) && count >= 0 && count <= 12);
  if (!Array.isArray(list) || !list.every(isSound)) throw new Refusal('The chosen services couldn’t be read');
  return list;
}

const partsOf = (...given: Record<string, string | number>[]): AdditionalInfoEntry[] =>
  given
    .flatMap((parts) => Object.entries(parts))
    .filter(([, value]) => value)
    .map(([AttributeName, value]) => ({ AttributeName, AttributeValue: String(value), IsFixed: false }));

/** The parts that one visit of the engine's service changes: what is due less often stands on as many, evenly. */
function partsOn(turn: number, entry: CalendarServiceSelection, sent: ServiceCalendarRequest) {
  const [oil = 0, plugs = 0] = countsOf(entry);
  // With '4,3' the rests for plugs at turns 0 to 3 are 0, 3, 2 and 1, and those below 3 are due:
  // three of four visits. A count of 0 is never due. The entry needs at least one visit, or the
  // rest would be NaN.
  const isDue = (times: number) => (turn * times) % timesOf(entry) < times;
  return partsOf(
    isDue(oil) ? sent.additionalServiceInformation : {},
    isDue(plugs) ? sent.additionalServiceInformationForSparkPlug : {},
  );
}

/** Where the services of a year are done; at home, that is the address that the customer uses. */
function placeOf(delivery: CalendarDelivery, customer: string, { addresses, users }: World): Order['place'] {
  const isAtHome = delivery === 'home';
  // A saved list counts even when it is empty; the address of the profile is used only if the
  // customer has no list at all.
  const home = isAtHome && defaultAddress(addresses[customer] ?? homeAddress(users[customer] ?? null));
  if (isAtHome && !home)
    throw new Refusal(
      'This customer has no saved address. Choose the garage, or ask for one to be saved in the customer’s app.',
    );
  if (!home) return { type: deliveryTypes.garage, address: null, latitude: null, longitude: null };
  return { type: deliveryTypes.savedAddress, ...spotOf(home), savedId: home.Id ?? 0 };
}

const newYear = { en: 'A new year of services', bn: 'সারা বছরের নতুন সার্ভিস' };

/** The dated services of a subscription. */
const childrenOf = (parent: number, { world }: Caller) =>
  world.orders.filter(({ ParentId, isAsked }) => ParentId === parent && !isAsked);

/** A vehicle's year, or an earlier one of which something is still to be done. */
const isParent = (id: number, caller: Caller) =>
  caller.world.vehicles.some((one) => one.ServiceCalendarId === id) ||
  childrenOf(id, caller).some((child) => !isOver(child, caller.world));

/** A year, or a service of one. Who orders years for others looks after all of them. */
function findDated(id: number | string, caller: Caller) {
  const order = caller.world.orders.find(({ RequestId }) => RequestId === Number(id));
  return order && mayOrderForOthers(caller) ? order : findOrder(id, caller);
}

/** What a service of the year costs, and its ways to the customer, by the calls that told the app. */
function pricesOf(entry: CalendarServiceSelection, sent: ServiceCalendarRequest, caller: Caller) {
  const { serviceId } = entry;
  const way = sent.serviceDeliveryType === 'home' ? (known(serviceId).HomeDeliveryFee ?? 0) : 0;
  if (serviceId !== serviceIds.engineServicing)
    return { work: timesOf(entry) * priceOf(serviceId, null), ways: timesOf(entry) * way };
  const [oil = 0, plugs = 0] = countsOf(entry);
  const told = { ...sent.additionalServiceInformation, ...sent.additionalServiceInformationForSparkPlug };
  return { work: engineParts(told, (part) => (part === 'plugs' ? plugs : oil), caller), ways: oil * way };
}

/** Nobody has been shown less for his year, at once or service by service. */
function isShown(chosen: CalendarServiceSelection[], sent: ServiceCalendarRequest, caller: Caller) {
  const { SubscriptionDiscountPercentageForLaterPayment: later = 0 } = getStaticConfig(
    caller.world.appInfo.StaticConfigurations,
  );
  const { DiscountPercentForOnlinePayment: online } = known(sent.serviceId);
  const prices = chosen.map((entry) => pricesOf(entry, sent, caller));
  const all = prices.reduce((sum, { work, ways }) => sum + work + ways, 0);
  // Only a lower bound: more than shown is accepted. Paid at once, the total is held against work
  // and ways less the online discount, rounded down: 999 less 10 percent is 899.1, so 899 is
  // enough. Otherwise each service is compared by its work alone, because the sale adds the ways
  // itself.
  return sent.HasRepairWarranty
    ? sent.totalPrice >= Math.floor(all * (1 - (online ?? 0) / 100))
    : chosen.every(({ price }, index) => price >= Math.floor(prices[index]!.work * (1 - later / 100)));
}

export const subscriptions = {
  GET_SINGLE_UNIT_SERVICE_CALENDAR_PRICE: ({ vehicleType }) => ({
    LstCalendarPrices: yearly.map((serviceId) => ({
      serviceId,
      singleUnitPrice: priceOf(serviceId, vehicleType),
      homeDeliveryFee: known(serviceId).HomeDeliveryFee ?? 0,
    })),
  }),

  GET_SERVICE_CALENDER_PRICE: ({ serviceId, options, vehicleType }) => ({
    servicePrice: priceOf(serviceId, vehicleType) * options,
  }),

  GET_SERVICE_CALENDER_HOME_SERVICE_PRICE: ({ isHomeDelivery, userResponse }) => ({
    homeDeliveryFee:
      isHomeDelivery === 'garage'
        ? 0
        : selections(userResponse).reduce(
            (sum, entry) => sum + timesOf(entry) * (known(entry.serviceId).HomeDeliveryFee ?? 0),
            0,
          ),
  }),

  SAVE_SERVICE_CALENDER(sent, caller) {
    const { world, phone } = caller;
    // Sending the same sale again gives back the first year. This has to come before the check for
    // an existing year and before cancelUnpaidYear, or the repeat would be refused or would cancel
    // what it repeats.
    const before = sentBefore(sent, caller);
    if (before) return { RequestId: before.RequestId };
    const vehicle = findServed(sent.vehicleId ?? 0, caller);
    const customer = ownerOf(vehicle);
    if (sent.customerPhone && nationalPhone(sent.customerPhone) !== customer)
      throw new Refusal('This vehicle belongs to somebody else');
    if (hasYear(vehicle, world)) throw new Refusal('This vehicle has a subscription already');
    // Entries with 0 mean not chosen. Dropping them also keeps the division by times below from
    // meeting 0.
    const chosen = selections(sent.userResponse).filter((entry) => timesOf(entry) > 0);
    if (!chosen.length) throw new Refusal('Choose at least one service');
    if (!chosen.every(({ serviceId }) => [serviceIds.engineServicing, ...yearly].includes(serviceId)))
      throw new Refusal('The chosen services couldn’t be read');
    if (![sent.totalPrice, ...chosen.map(({ price }) => price)].every((price) => price >= 0 && price < Infinity))
      throw new Refusal('The price is not valid');
    if (!isShown(chosen, sent, caller)) throw new Refusal('The price has changed. Please check it again.');

    const isPaidNow = sent.HasRepairWarranty;
    // placeOf can refuse, so it has to run here, before the old year is cancelled or an order
    // added.
    const common = {
      addedBy: phone,
      vehicle: { id: vehicle.Id, model: vehicle.Model },
      place: placeOf(sent.serviceDeliveryType, customer, world),
    };
    // The fixed amount is taken off only when no percentage was granted, so the two don't add up;
    // the fee never falls below 0.
    const reduced = sent.discountPercantage ? 0 : (known(sent.serviceId).FixedDiscountAmountForOnlinePayment ?? 0);
    const fee = isPaidNow ? Math.max(0, sent.totalPrice - reduced) : 0;
    cancelUnpaidYear(vehicle, world);
    const { orderKey } = sent;
    // The parent goes in first, since each visit takes its number and order date from it. It alone
    // holds the fee when the year is paid at once.
    const parent = addOrder(customer, { ...common, ServiceId: sent.serviceId, fee, orderKey }, world);
    const visits: Order[] = [];
    for (const entry of chosen) {
      const times = timesOf(entry);
      // When paid later, the price sent and the ways are spread over the visits: 6480 for 12
      // washes and 12 ways at 150 make 8280, so 690 for each.
      const whole = isPaidNow ? 0 : entry.price + pricesOf(entry, sent, caller).ways;
      const [garage] = suggestedGarages(entry.serviceId, vehicle.VehicleType, caller);
      const isCover = covers.includes(entry.serviceId);
      for (let turn = 0; turn < times; turn++) {
        const isEngine = entry.serviceId === serviceIds.engineServicing;
        // Each visit is planned in the middle of its share of 365 days: four of them fall on days
        // 46, 137, 228 and 319. The garage is null if none is suggested.
        const details = {
          ...common,
          ServiceId: entry.serviceId,
          ParentId: parent.RequestId,
          garage: garage?.Id ?? null,
          orderDate: parent.orderDate,
          fee: Math.round(whole / times),
          deliveryDate: dayText(daysFrom(today(), isCover ? 0 : Math.round(((turn + 0.5) * 365) / times))),
          answers: isEngine ? partsOn(turn, entry, sent) : [],
        };
        const visit = keepOrder(customer, details, world);
        // Each garage hears of it once.
        if (!visits.some((other) => other.garage === visit.garage)) tellGarage(visit, newYear, caller);
        visits.push(visit);
      }
    }
    Object.assign(vehicle, { IsSerViceCalendarCreated: true, ServiceCalendarId: parent.RequestId });
    tell(customer, parent, orderedForYou, caller);
    return { RequestId: parent.RequestId };
  },

  GET_SERVICE_CALENDER_FOR_UPDATE(_sent, caller) {
    const { world, phone } = caller;
    // Years of customers for whom the caller works are listed as well, such as those a driver
    // sees; single visits fail isParent and stay out.
    const own = world.orders.filter(
      ({ RequestId, customer }) => (customer === phone || worksAt(caller, customer)) && isParent(RequestId, caller),
    );
    return { serviceCalendars: Object.fromEntries(own.map(({ RequestId, orderDate }) => [RequestId, orderDate])) };
  },

  GET_SERVICE_CALENDAR_CHILD_FOR_UPDATE({ parentServiceRequestId }, caller) {
    const { RequestId } = findDated(parentServiceRequestId, caller);
    return {
      childServiceRequests: childrenOf(RequestId, caller).map((child) => {
        const { ServiceName, EnglishName, IconUrl } = known(child.ServiceId);
        return {
          serviceId: child.ServiceId,
          serviceRequestId: child.RequestId,
          deliveryDate: termsOf(child, caller.world).day ?? child.orderDate,
          serviceIcon: `${caller.origin}/store/images/${IconUrl}`,
          serviceNameInBangla: ServiceName,
          serviceNameInEnglish: EnglishName,
          isOver: isOver(child, caller.world),
        };
      }),
    };
  },

  UPDATE_SERVICE_CALENDER({ serviceCalendarUpdateValues }, caller) {
    const days = Object.entries(parseStored<Record<string, string>>(serviceCalendarUpdateValues) ?? {});
    // Any refusal is thrown while the list is still being built, so no visit is moved unless all
    // entries were accepted.
    const wanted = days.flatMap(([id, text]) => {
      const child = findDated(id, caller);
      const [month, day, year] = text.split('/').map(Number);
      // The text 03/05/2099 becomes the 5th of March, months being counted from 0. Missing pieces
      // turn into NaN and so into an invalid date, refused below.
      const date = new Date(year ?? NaN, (month ?? NaN) - 1, day);
      if (!child.ParentId || !isParent(child.ParentId, caller)) throw new Refusal('This is not part of a subscription');
      if (Number.isNaN(date.getTime())) throw new Refusal('This is not a date');
      // An unchanged day is dropped before the test for past days, so all visits of a year can be
      // sent together, even one whose day has gone by.
      if (slashedDay(parseDate(termsOf(child, caller.world).day)) === text) return [];
      if (date < today() && !isOver(child, caller.world)) throw new Refusal('This day is over');
      return { child, date };
    });
    // What was done meanwhile doesn't hold up the others.
    const moved = wanted.filter(({ child }) => !isOver(child, caller.world));
    // Nothing sent, or nothing changed, is no error; only a request whose changed visits are all
    // over is refused.
    if (wanted.length && !moved.length) throw new Refusal('This service is over');
    for (const { child, date } of moved) {
      moveTo(dayText(date), child, caller.world);
      tellSides(child, newDay(child, caller.world)!, caller);
    }
    return {};
  },
} satisfies Answers;
