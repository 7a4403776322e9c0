/*
 * Sends orders to a backend that is started once, and checks at which prices they are accepted and
 * what fee, garage, credit and answers are stored. Requests are a bare order plus the change under
 * test, and priceFrom builds the questions that an app would say it has asked. The world is shared
 * by the tests, and several of them leave prices, orders or settings behind in it, so a new case
 * has to mind the garages and services that earlier ones have touched. Only the extra offer and
 * the clock are put back after each test.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { priceFrom } from '#/api/priced';
import { bareOrder, type ServiceOrderRequest } from '#/records/newOrders';
import { ordered } from '#/records/orderAndCard';
import { deliveryTypes } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type VehicleType } from '#/records/vehicles';
import { startCalled } from '../../caller';
import { findService } from '../../sample/catalogue';
import { sampleOffers } from '../../sample/offers';
import { newOrder } from '../../sample/orders';
import { walletOf } from '../../wallets';
import { finish } from './finishing';
import { settleOrder } from './payments';

const {
  carPaint,
  carRepair,
  carWash,
  bikeInsurance,
  engineServicing,
  fitnessHelp,
  fullHealthCheck,
  healthCheck,
  roadSideHelp,
  steadix,
  troubleshooting,
} = serviceIds;
const customer = '01711000001';
const backend = await startCalled();
afterAll(() => backend.close());

/**
 * The change is spread last, so a case can override any default, the vehicle and the place
 * included. Only Success comes back: a refusal shows as false without its reason, so a case that
 * expects false can also pass for the wrong reason.
 */
const place = async (change: Partial<ServiceOrderRequest>, phone = customer) => {
  const order = { ...bareOrder, apptype: 'android', payfromcreditbalance: 0, vehicleid: 101, name: null } as const;
  const sent = { ...order, latitude: 23.78, longitude: 90.41, service: 0, ...change };
  return (await backend.call('PLACE_ORDER', sent, phone)).Success;
};

/**
 * It names vehicle 101, the default of place. A question that names another vehicle than the order
 * is refused, whatever its price.
 */
const paint = (colorType: 1 | 2) =>
  priceFrom('painting', { vehicleId: 101, colorBrand: null, isBoothPainting: true, PaintWithRoof: true, colorType });
const pearl = { service: carPaint, additionalServiceInformation: { 'Painting_Color Type': 'Pearl' } };
const bike = { CC: '150', VehicleType: vehicleTypes.bike };
const typed = {
  service: bikeInsurance,
  vehicleid: 2,
  makemodel: 'Pulsar',
  vehicleType: vehicleTypes.bike,
  additionalServiceInformation: { 'Vehicle Info_CC': '150' },
};
/** Of a car with an engine for which the state takes a lot. */
const ahead = '2099-12-01';
const papers = {
  service: fitnessHelp,
  additionalServiceInformation: {
    ...{ Vehicle_CC: '3000', Vehicle_Seat: '4', Vehicle_Weight: '1000' },
    ...{ 'Fitness_Expiry Date': ahead, 'Tax Token_Expiry Date': ahead },
  },
};
/**
 * Without a payment type among the answers, both the papers and the fees have to be asked for. An
 * undefined type gives questions that name no vehicle, which the order's own questions do.
 */
const papersFor = (VehicleType: VehicleType | undefined) =>
  (['papers', 'papersFees'] as const).map((of) =>
    priceFrom(of, {
      ...{ CC: 3000, NumberOfSeats: 4, VehicleWeightInKg: 1000 },
      ...{ FitnessExpiryDate: ahead, TaxTokenExpiryDate: ahead },
      VehicleType: VehicleType!,
    }),
  );
const oil = { 'Engine Oil_Model': 'Synthetic Super 3000 5w-30', 'Engine Oil_Amount': 4 };
const oiled = { service: engineServicing, additionalServiceInformation: oil };
/**
 * The space at the end keeps this name from being exactly that of a stocked model.
 */
const renamed = {
  ...oiled,
  additionalServiceInformation: { ...oil, 'Engine Oil_Model': `${oil['Engine Oil_Model']} ` },
};
const filtered = {
  service: engineServicing,
  additionalServiceInformation: { 'Air Filter_Model': 'Standard 17801-21050' },
};
/**
 * The size is null for a part that is named without an amount, as the filter is. The comparison is
 * strict, so 0.01 doesn't pass for null.
 */
const partFor = (partsId: number, partsModelId: number, packageSizeInUnit: number | null) =>
  priceFrom('part', { partsId, partsModelId, packageSizeInUnit });
const offered = { service: fullHealthCheck, preSetteledCustomerPrice: 299 };

// The back end reads this same array, so the offer holds at once for orders placed in the test. It
// is copied from the first sample, with a fixed price of 299 for the health check.
beforeEach(
  () =>
    void sampleOffers.push({
      ...sampleOffers[0]!,
      HightlightServiceId: healthCheck,
      DiscountPercent: 0,
      DiscountedFixedPrice: 299,
    }),
);
// Pop takes away the right offer only while no test leaves another one behind it. The clock is
// restored here so that a failing test can't pass its false date on.
afterEach(() => {
  sampleOffers.pop();
  vi.useRealTimers();
});

// The price must be one that the back end works out itself, and the questions must cover what the
// answers tell. Pearl needs colour type 2, so 55,000 fails with a question for type 1. A hundredth
// of the filter would cost 8 instead of 800, but its size differs from the answer's null; a
// hundredth of the oil, 44 of 4400, fails because a question may not count less than once. An
// empty list of questions isn't the same as none: it leaves the oil uncovered. The offer for one
// health check holds for the other, but not for service 106.
test.each<[string, Partial<ServiceOrderRequest>, boolean]>([
  ['what it was asked for', { ...pearl, preSetteledCustomerPrice: 71_500, priceAskedFor: [paint(2)] }, true],
  ['what an app tells that says no question', { ...pearl, preSetteledCustomerPrice: 71_500 }, true],
  ['something else than is told', { ...pearl, preSetteledCustomerPrice: 55_000, priceAskedFor: [paint(1)] }, false],
  ['a cheaper model', { ...renamed, preSetteledCustomerPrice: 2200, priceAskedFor: [partFor(1, 3, 4)] }, false],
  ['a bit of a filter', { ...filtered, preSetteledCustomerPrice: 8, priceAskedFor: [partFor(4, 93, 0.01)] }, false],
  ['a filter', { ...filtered, preSetteledCustomerPrice: 800, priceAskedFor: [partFor(4, 93, null)] }, true],
  ['no vehicle at all', { ...papers, preSetteledCustomerPrice: 34_139, priceAskedFor: papersFor(undefined) }, false],
  ['its vehicle', { ...papers, preSetteledCustomerPrice: 139_944, priceAskedFor: papersFor(vehicleTypes.car) }, true],
  ['a typed vehicle', { ...typed, preSetteledCustomerPrice: 559, priceAskedFor: [priceFrom('insurance', bike)] }, true],
  ['less than is told', { ...oiled, preSetteledCustomerPrice: 0, priceAskedFor: [] }, false],
  [
    'a part of one',
    {
      ...oiled,
      preSetteledCustomerPrice: 44,
      priceAskedFor: [priceFrom('part', { partsId: 1, partsModelId: 4, packageSizeInUnit: 4 }, 0.01)],
    },
    false,
  ],
  [
    'another service',
    { service: 106, preSetteledCustomerPrice: 559, priceAskedFor: [priceFrom('insurance', bike)] },
    false,
  ],
  ['the offer that led there', { ...offered, offeredService: healthCheck }, true],
  ['an offer for something else', { ...offered, service: 106, offeredService: healthCheck }, false],
])('an order is placed at the price of %s: %s', async (_what, change, isPlaced) => {
  expect(await place(change)).toBe(isPlaced);
});

// Both rows give garage 2087 a price of 777, for different services so that they don't meet. With
// a second garage ticked, that price no longer decides and the order goes through at 500.
test.each([
  ['a single garage that was ticked is paid what it asks itself', troubleshooting, [2087], 777],
  ['several that were ticked are paid what all ask', carRepair, [2087, 3114], 500],
])('%s', async (_rule, service, providerList, preSetteledCustomerPrice) => {
  const garage = backend.world.garages.find(({ Id }) => Id === 2087)!;
  garage.prices.push({ ServiceId: service, Price: 777 });
  expect(await place({ service, providerList, preSetteledCustomerPrice })).toBe(true);
});

// With null for the price, the back end works out the fee from the answers alone. The 750 for the
// wash includes the way to the customer.
test.each([
  ['an engine', oiled, 4400],
  ['a paint', pearl, 71_500],
  ['a wash that comes home', { service: carWash, deliveryLocationType: deliveryTypes.savedAddress }, 750],
])('%s for which no price is named costs what its answers come to', async (_what, change, fee) => {
  expect(await place({ ...change, preSetteledCustomerPrice: null })).toBe(true);
  // A placed order is added at the end of the list, so the last one is the one just sent.
  expect(backend.world.orders.at(-1)).toMatchObject({ fee });
});

test('a wash costs what the garage asks that does it, at home, too', async () => {
  const { world } = backend;
  const cheap = world.garages.find(({ Id }) => Id === 2240)!;
  cheap.prices.push({ ServiceId: carWash, Price: 7 });
  const atHome = { deliveryLocationType: deliveryTypes.savedAddress, userAddressId: 1 };
  const way = findService(carWash)!.HomeDeliveryFee!;
  const wash = { service: carWash, preSetteledCustomerPrice: 7 };
  // A list of garages goes before the single provider, so this order is for 3114, which doesn't
  // wash for 7.
  expect(await place({ ...wash, provider: 2240, providerList: [3114] })).toBe(false);
  expect(await place({ ...wash, provider: 2240 })).toBe(true);
  // No provider is named from here on. The same request goes to 2240 at 7 and to 2087 at 600, each
  // with the way added, so the price alone decides who washes.
  expect(await place({ ...wash, ...atHome, preSetteledCustomerPrice: 7 + way })).toBe(true);
  expect(world.orders.at(-1)).toMatchObject({ garage: 2240, fee: 7 + way });
  expect(await place({ ...wash, ...atHome, preSetteledCustomerPrice: 600 + way })).toBe(true);
  expect(world.orders.at(-1)).toMatchObject({ garage: 2087 });
});

test('what staff have for themselves, and what only they name, is no price for their customers', async () => {
  const { world } = backend;
  const [technician, other] = ['01711000003', '01819220045'];
  for (let id = 9001; id <= 9005; id++) {
    // Put in front, these leave the end of the list to the orders that the test places. The new
    // one is therefore at index 0 when it is finished.
    world.orders.unshift(newOrder(id, technician, { ServiceId: carWash, fee: 600 }));
    finish(world.orders[0]!, world);
  }
  const wash = { service: carWash, vehicleid: 1, vehicleType: vehicleTypes.car, provider: 2087 };
  const free = { ...wash, preSetteledCustomerPrice: 0, isFreeOrder: true };
  // A wash is priced for the customer's phone and not the caller's, so the technician's free wash
  // doesn't extend to someone else.
  expect(await place({ ...free, customerphone: other }, technician)).toBe(false);
  const { savedAddress } = deliveryTypes;
  // Even his own free wash costs the way when it is done at his home, so 0 is refused.
  expect(await place({ ...free, customerphone: technician, deliveryLocationType: savedAddress }, technician)).toBe(
    false,
  );
  expect(await place({ ...free, customerphone: technician }, technician)).toBe(true);

  const { Id: driverId } = world.drivers.find(({ owner }) => owner === customer)!;
  const monitored = {
    service: steadix,
    vehicleid: 0,
    driverId,
    SteadixSubscriptionPlan: 3,
    SteadixSubscriptionType: 1,
  };
  const additionalServiceInformation = { 'Pilotra_Full Solution': 'Yes' };
  // The outcome isn't checked here but on the stored order: its fee is 5400 and not the 1 that the
  // technician names, and a No stands among its answers although he sent Yes.
  await place({ ...monitored, additionalServiceInformation, customerphone: customer, priceFromSP: 1 }, technician);
  const answers = expect.arrayContaining([expect.objectContaining({ AttributeValue: 'No' })]);
  expect(world.orders.at(-1)).toMatchObject({ ServiceId: steadix, fee: 5400, answers });
});

// The settings give back 10 percent, which is 1800 of 18,000. Both rows expect that credit, though
// the agreed prices differ.
test.each([
  ['who waits', 30, 13_847],
  ['who doesn’t', 0, 18_000],
])('credit that the settings add to a service for %s takes nothing off its price', async (_who, percent, price) => {
  const { world } = backend;
  const listed = 'CashBackJsonInOtherServicesForSteadix';
  const entry = world.appInfo.StaticConfigurations!.find(({ ConfigurationName }) => ConfigurationName === listed)!;
  entry.ConfigurationValue = JSON.stringify([{ ServiceId: 301, CashBackPercent: 10 }]);
  const agreed = { preSetteledCustomerPrice: price, CashBackPercentage: percent, CashBackAmount: 1800 };
  // The amount of credit that the app sends isn't believed: 99,999 is accepted, yet about 1800 is
  // stored.
  expect(await place({ service: 301, ...agreed, CashBackAmount: 99_999 })).toBe(true);
  expect(world.orders.at(-1)!.cashBack).toBeCloseTo(1800, 0);
  expect(await place({ service: 301, ...agreed })).toBe(true);
  const order = world.orders.at(-1)!;
  const { OrderList } = await backend.call('GET_MY_ORDERS', { pageNumber: 1, requestid: order.RequestId }, customer);
  expect(ordered(OrderList![0]!, null, 0, customer).serviceList).toMatchObject([{ customerPrice: price }]);
  // Read after the order is placed and before it is settled, so the difference is what paying and
  // finishing bring. The setting is emptied in between, which shows that the credit comes from the
  // order itself.
  const before = walletOf(customer, world).balance;
  // What was promised with the order holds.
  entry.ConfigurationValue = '[]';
  settleOrder(world, order, price);
  finish(order, world);
  expect(walletOf(customer, world).balance).toBe(before + 1800);
});

// The distance isn't known to the back end, so it allows the price for no way at all and that for
// an endless one. At noon these are 500 and 1000; at 22 o'clock 500 is refused.
test.each([
  ['by day the way decides', '12', [500, 1000]],
  ['at night it costs twice as much', '22', [1000]],
])('help on the road: %s', async (_what, hour, prices) => {
  // Only Date is faked, since the call to the backend may need timers that really run. The offset
  // fixes the moment, whatever zone the machine is in.
  vi.useFakeTimers({ now: new Date(`2027-03-01T${hour}:00:00+06:00`), toFake: ['Date'] });
  for (const preSetteledCustomerPrice of [500, 1000])
    expect(await place({ service: roadSideHelp, preSetteledCustomerPrice })).toBe(
      prices.includes(preSetteledCustomerPrice),
    );
});
