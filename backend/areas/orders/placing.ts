import bn from '#/i18n/bn.json';
import en from '#/i18n/en.json';
import { typedNumber } from '#/i18n/numbers';
import { cashbackOptions, generalCashback } from '#/records/cashback';
import type { AdditionalServiceInformation, ServiceOrderRequest } from '#/records/newOrders';
import { deliveryTypes, type AdditionalInfoEntry } from '#/records/orders';
import { ownPrice } from '#/records/garageOffers';
import { paintConditions } from '#/records/garages';
import { sxPlan } from '#/records/monitoring';
import { packageTold } from '#/records/monitoringPrices';
import { nationalPhone } from '#/records/phone';
import { orderPrice } from '#/records/prices';
import { isQuotationService, serviceIds, traitsOf, type ServiceRecord } from '#/records/services';
import { getStaticConfig } from '#/records/staticConfig';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';
import { allow, Refusal, type Answers, type Caller } from '../../answers';
import { mayOrderForOthers, worksAt } from '../../belongs';
import { newOrder } from '../../sample/orders';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { offerIn, ownGarage } from '../garages';
import { couponDiscount, known } from '../services';
import { findRegistered, hadFreeCheck, ownerOf } from '../vehicles';
import { monitoringIn, packageIn, waitingMonitoring } from '../monitoring/subscription';
import { isWashFree, orderWash } from '../washes';
import { isBegunByGarage } from './access';
import { orderedForYou, tell, tellGarage } from './news';
import { namedIn, providersOf, type Wanted } from './providers';
import { shownPrices } from './shownPrices';
import { isCancelled } from './steps';
import { orderedAs } from './views';

export const placing = {
  PLACE_ORDER(sent, caller) {
    const { world, phone } = caller;
    const before = sentBefore(sent, caller);
    if (before) return placed(before);
    const service = known(sent.service);
    const vehicle = findRegistered(sent.vehicleid, caller);
    const customer = customerOf(sent, vehicle, caller);
    const isQuotation = !!sent.orderWillBeQuot || isQuotationService(service);
    const type = vehicle?.VehicleType ?? sent.vehicleType ?? kindOf(sent.makemodel);
    const wanted = { service, vehicle, customer, type, isQuotation };
    const providers = providersOf(sent, wanted, caller);
    const price = priceOf(sent, { ...wanted, provider: providers[0] }, caller);

    const isMonitoring = service.Id === serviceIds.steadix;
    // Nobody is sent more than he pays for.
    const told = isMonitoring ? packageTold(packageIn(sent)) : sent.additionalServiceInformation;
    const common = {
      ServiceId: service.Id,
      customerName: sent.customername || null,
      addedBy: phone,
      vehicle: { id: vehicle?.Id ?? null, model: sent.makemodel || vehicle?.Model || null },
      deliveryDate: dateOf(sent.requestedDateTime),
      slot: sent.deliveryTimeSlot ?? null,
      place: placeOf(sent, caller),
      callOption: sent.callOption || null,
      answers: withNote(sent.note, answersOf(told)),
      cashbackPercent: sent.CashBackPercentage,
      nextAfter: sent.NextServiceAfterDays ?? undefined,
      waiting: waitingFor(sent, service),
      monitoring: isMonitoring ? monitoringIn(sent, customer, caller) : undefined,
    };
    // Quotations are job cards of garages: a technician without one just does the work.
    const isAsked = isQuotation && providers.some(({ garage }) => garage);
    const waiting = waitingMonitoring({ ...common, ...price }, world);
    if (waiting) return placed(waiting);

    const order = addOrder(
      customer,
      { ...common, ...price, ...(!isAsked && providers[0]), coupon: sent.coupon, orderKey: sent.orderKey },
      world,
    );
    if (isAsked) {
      const part = { ...common, ParentId: order.RequestId, isAsked: true };
      providers.forEach((provider) => addOrder(customer, { ...part, ...provider }, world));
    }
    if (service.Id === serviceIds.carWash) orderWash(order, sent.vehicleid, caller);
    if (vehicle && service.Id === serviceIds.healthCheck && !price.fee) vehicle.CallForActionServiceAssumed = true;
    tell(customer, order, orderedForYou, caller);
    return placed(order);
  },
} satisfies Answers;

const placed = ({ RequestId, LoginToken, fee, ServiceId }: Order) => ({
  RequestId,
  logInToken: LoginToken,
  customerFee: fee,
  Id: ServiceId,
});

/** The first one was still on its way when he sent it again. */
export const sentBefore = ({ orderKey }: { orderKey?: string }, { world, phone }: Caller) =>
  orderKey
    ? world.orders.find((one) => one.orderKey === orderKey && one.addedBy === phone && !isCancelled(one))
    : undefined;

/** Takes an order up. */
export function keepOrder(customer: string, details: Partial<Order>, world: World) {
  const order = newOrder((world.orders.at(-1)?.RequestId ?? 5000) + 1, customer, details);
  // Whoever has ordered it may have another role later, or work elsewhere.
  const user = world.users[order.addedBy];
  order.addedAs = orderedAs(user);
  order.addedAt = user && ownGarage({ user, world })?.Id;
  order.isBegunByGarage = isBegunByGarage(order, world);
  world.orders.push(order);
  return order;
}

/** The same, and tells its garage, but for whoever has placed it. */
export function addOrder(customer: string, details: Partial<Order>, world: World) {
  const order = keepOrder(customer, details, world);
  const text = order.isAsked
    ? { en: 'A quotation is wanted', bn: 'কোটেশন দরকার' }
    : { en: 'A new order', bn: 'নতুন অর্ডার এসেছে' };
  tellGarage(order, text, { world, phone: order.addedBy });
  return order;
}

/** Staff order for whom they name, a driver for the owner of the vehicle. */
function customerOf({ customerphone }: ServiceOrderRequest, vehicle: VehicleRecord | undefined, caller: Caller) {
  const owner = vehicle && ownerOf(vehicle);
  const customer = nationalPhone(customerphone ?? '') || owner || caller.phone;
  allow([caller.phone, owner].includes(customer) || mayOrderForOthers(caller) || worksAt(caller, customer));
  if (owner && owner !== customer) throw new Refusal('This vehicle belongs to somebody else');
  return customer;
}

/** Where the service is given. Help on the road comes to whoever calls it, and an address has a point of its own. */
function placeOf({ service, ...sent }: ServiceOrderRequest, caller: Caller): Order['place'] {
  const { world, phone } = caller;
  const isFound = traitsOf(service).isOnRoad && !sent.deliveryLocation;
  const type = isFound ? deliveryTypes.position : sent.deliveryLocationType;
  const saved = type === deliveryTypes.savedAddress ? sent.userAddressId : null;
  const { Latitude = null, Longitude = null } = world.addresses[phone]?.find(({ Id }) => Id === saved) ?? {};
  const hasAddress = type === deliveryTypes.savedAddress || type === deliveryTypes.typedAddress;
  const [latitude, longitude] = hasAddress ? [Latitude, Longitude] : [sent.latitude, sent.longitude];
  return { type, address: sent.deliveryLocation || null, latitude, longitude };
}

/** Whoever pays less waits as long as his service asks for that. */
function waitingFor({ CashBackPercentage: percent, Email }: ServiceOrderRequest, service: ServiceRecord) {
  const option = cashbackOptions(service).find(({ value }) => value === percent);
  if (percent && !option) throw new Refusal('This cashback is not available');
  return option?.deliveryPeriod ? { days: option.deliveryPeriod, email: Email ?? '' } : undefined;
}

/** What the order costs by the rules that the app goes by, too, and what comes off or back. */
function priceOf(sent: ServiceOrderRequest, wanted: Wanted, caller: Caller) {
  const { service, customer, type, isQuotation, provider } = wanted;
  const named = typedNumber(String(sent.priceFromSP || 0));
  allow(!named || mayOrderForOthers(caller));
  // What he orders for himself has its listed price, but where he works; so has what no garage does.
  const isHisToName = !!provider?.garage && (customer !== caller.phone || worksAt(caller, provider.garage));
  const typedPrice = isHisToName ? named : 0;
  if (!(typedPrice >= 0 && typedPrice < Infinity)) throw new Refusal('The price is not valid');

  const answers = answersOf(sent.additionalServiceInformation);
  const told = Object.fromEntries(answers.map(({ AttributeName, AttributeValue }) => [AttributeName, AttributeValue]));
  const job = { VehicleType: type, ...paintConditions(told) };
  const garage = caller.world.garages.find(({ Id }) => Id === provider?.garage);
  // Whoever ticks several garages is shown what all ask, and staff also where their own garage does it.
  const isNamed = !!sent.provider || (sent.providerList?.length === 1 && !ownGarage(caller));
  // The own technician is named without his garage's price.
  const ofGarage = (garage && isNamed && !provider?.technician && offerIn(garage, service.Id, job)?.price) || null;
  const isFreeOrder = isFree(sent, wanted, caller.world);
  // Staff read what their own garage asks. Whoever has just become one still reads what all do.
  const GarageSpecificServicePrice = ownPrice(ownGarage(caller)?.prices, { ServiceId: service.Id, ...job });
  const asStaff = { ...service, GarageSpecificServicePrice };
  const garages = garage && namedIn(sent).length ? [garage] : caller.world.garages;
  const isShown = !typedPrice && !isFreeOrder && !isQuotation;
  const shown = (isShown ? [asStaff, service] : []).flatMap((service) =>
    shownPrices(sent, { service, type, told, garagePrice: ofGarage, garages, customer }, caller),
  );
  // What names no price costs what its answers come to.
  const agreed = sent.preSetteledCustomerPrice ?? (shown[0] || null);
  if (isShown && agreed !== null && !shown.includes(agreed))
    throw new Refusal('The price has changed. Please check it again.');
  const priceWith = (couponDiscount: number) =>
    orderPrice(
      service,
      typedPrice
        ? { isAddOnSelected: answers.some(isAddOn), CashBackPercentage: sent.CashBackPercentage }
        : { base: agreed },
      {
        isFreeOrder,
        isQuoted: isQuotation,
        typedPrice,
        couponDiscount,
        // The price of a wash was asked with the way to the customer.
        isDelivered: service.Id !== serviceIds.carWash && sent.deliveryLocationType !== deliveryTypes.garage,
      },
    );
  const discount = couponDiscount(sent.coupon, service, priceWith(0)?.price ?? 0);
  const fee = priceWith(discount)?.pays;
  if (fee === undefined) throw new Refusal('This order has no price yet');
  // What comes back as credit, or came off because he waits. The app names one of them, the credit first.
  const waits = (sent.CashBackPercentage ?? 0) / 100;
  const settings = getStaticConfig(caller.world.appInfo.StaticConfigurations);
  const credit = generalCashback(service, (fee + discount) * (1 + waits), settings);
  const cashBack = Math.min(fee, credit || fee * waits, Math.max(0, Number(sent.CashBackAmount) || 0));
  return { fee, discount, cashBack, cashbackPercent: credit ? 0 : sent.CashBackPercentage };
}

/** A mere kind of vehicle is known by its name: its number differs from form to form. */
const kindOf = (name = '') => kinds.find(([kind]) => bn.vehicle[kind] === name || en.vehicle[kind] === name)?.[1];
const { car, bike, suv, micro, other } = vehicleTypes;
const kinds = [
  ['car', car],
  ['bike', bike],
  ['jeep', suv],
  ['suv', suv],
  ['micro', micro],
  ['other', other],
] as const;

/** The offer to carry advertising, a trial of the driver monitoring, and the first health check of a vehicle. */
function isFree(sent: ServiceOrderRequest, { vehicle, customer }: Wanted, world: World) {
  if (sent.service === serviceIds.bodyShare) return true;
  if (sent.service === serviceIds.steadix) return sent.SteadixSubscriptionPlan === sxPlan.trial;
  // The way to the customer still costs something.
  if (sent.service === serviceIds.carWash && isWashFree(customer, world))
    return !sent.preSetteledCustomerPrice && sent.deliveryLocationType === deliveryTypes.garage;
  const isCheckFree = sent.service === serviceIds.healthCheck && !world.appInfo.HealthCheckPrice;
  const isFirst = !!vehicle && !hadFreeCheck(vehicle, world);
  if (sent.isFreeOrder && !(isCheckFree && isFirst)) throw new Refusal('This service is not free');
  return sent.isFreeOrder;
}

const isAddOn = ({ AttributeName }: AdditionalInfoEntry) => AttributeName.startsWith('Addon_');

/** Each answer as text. What was left open says nothing. */
function answersOf(information: AdditionalServiceInformation = {}): AdditionalInfoEntry[] {
  const entries = Array.isArray(information)
    ? information.map(({ AttributeName, AttributeValue }) => [AttributeName, AttributeValue] as const)
    : Object.entries(information);
  return entries
    .filter(([, value]) => value !== null && value !== undefined && value !== '')
    .map(([AttributeName, value]) => ({ AttributeName, AttributeValue: String(value), IsFixed: false }));
}

/** What the customer wrote himself is a problem like those that he has ticked. */
function withNote(note: string, answers: AdditionalInfoEntry[]): AdditionalInfoEntry[] {
  const known = answers.filter(({ AttributeName }) => AttributeName.startsWith(PROBLEM)).length;
  const problem = { AttributeName: PROBLEM + (known + 1), AttributeValue: note.trim(), IsFixed: false };
  return problem.AttributeValue ? [...answers, problem] : answers;
}
const PROBLEM = 'Text_Problem';

/** A date without a zone is one in Bangladesh. */
function dateOf(text: string | null) {
  const date = new Date(text?.replace(/ ([\d:]+)$/, 'T$1+06:00') ?? NaN);
  return Number.isNaN(date.getTime()) ? null : date.toISOString();
}
