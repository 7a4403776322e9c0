/*
 * Checks where push messages lead, and where news of a match does. Most cases build a message,
 * pass it to `NotificationRouter` with a user of some role, and compare the route's name and
 * parameters. Since the first rule that applies wins, several messages carry fields for two rules
 * at once and so pin their order. The last table does the same for `matchRoute`, comparing names
 * only.
 */
import { expect, test } from 'vitest';
import { speak } from '#/i18n/texts';
import { takesService } from '#/navigation/outside';
import { setRouteRules } from '#/navigation/rules';
import type { Role, UserInfoRecord } from '#/records/accounts';
import { matchRoute, NotificationRouter, type MatchNews, type NotificationPayload } from './pushRouter';

// Set while the module loads, so the rules stand before the first case runs. `BkashPayment` has no
// `outside`, and a message naming it must open nothing.
setRouteRules({
  ServiceDetails_Screen: { outside: takesService },
  OrderForResource: { outside: true },
  CustomerRejected: { outside: true },
  DriverFound: { outside: true },
  BkashPayment: {},
});

/**
 * The parameters are turned into JSON text because the router parses `ScreenParameter` itself.
 */
const asked = (ScreenParameter: unknown, ScreenName = 'ServiceDetails_Screen'): NotificationPayload => ({
  ScreenName,
  ScreenParameter: JSON.stringify(ScreenParameter),
});
const user = (Role: Role) => ({ Role }) as UserInfoRecord;
const bothNames = { en: 'Car wash', bn: 'কার ওয়াশ' };

// Values are text, which matters at the edges: actionid '0' is not empty, so it opens the history
// of vehicle 0, while a missing one opens the gate. Type '09' is compared as a number and still
// counts as 9. For orders, '-1' parses to a negative number and leads to the profile; 'abc' parses
// to none, becomes 0 and leads home.
test.each<[string, NotificationPayload, ...(string | object)[]]>([
  ["the bids on a buyer's list", { typeid: '18', actionid: '5' }, 'reqPartsListBidding', { Id: 5 }],
  ['the same by the other type', { typeid: '19', actionid: '5' }, 'reqPartsListBidding', { Id: 5 }],
  ['a wanted part', { typeid: '13', actionid: '5' }, 'productSourcingDetails', { Id: 5 }],
  ['a bid', { typeid: '14', actionid: '5' }, 'BidDetails', { Id: 5 }],
  [
    'trip evidence',
    { typeid: '4', tripId: '1', evidenceId: '7', isRunning: 'false' },
    'tripEvidence',
    { tripId: 1, evidenceId: 7, isRunning: false },
  ],
  ["a vehicle's history", { typeid: '1', actionid: '0' }, 'maintenanceHistory', { vehicle: { Id: 0 }, details: true }],
  ["the garage's gate", { typeid: '1' }, 'VehicleEntryExit'],
  ['the wallet, whatever else is named', { typeid: '10', ...asked({}) }, 'Wallet'],
  ['a health profile', { typeid: '09', actionid: '3' }, 'HealthProfile', { id: 3 }],
  ['the home for driver monitoring', { servicerequestid: '235', jobcardid: '7' }, 'Home_Screen'],
  ['a job card before its service', { jobcardid: '7', servicerequestid: '82' }, 'loadJobCard', { id: 7 }],
  ['a known service', { servicerequestid: '82', orderid: '5' }, 'EngineService', { id: 82 }],
  ['any other service', { servicerequestid: '331' }, 'ServiceDetails_Screen', { id: 331 }],
  ['an order', { orderid: '512' }, 'OrderStatus', { reqId: 512 }],
  ['the profile', { orderid: '-1' }, 'UserProfile_Screen'],
  ['the home', { orderid: 'abc' }, 'Home_Screen'],
  [
    'a named screen',
    asked({ id: '331', serviceName: bothNames }),
    'ServiceDetails_Screen',
    { id: 331, serviceName: bothNames.en },
  ],
  ["a service's own screen in place of its details", asked({ id: 82, isFreeOrder: true }), 'EngineService', { id: 82 }],
  ['the offer of a shared trip', asked({ CustomerName: 'Rakib' }, 'OrderForResource'), 'OrderForResource', {}],
])('a message opens %s', async (_what, message, name, params) => {
  speak('en');
  const route = NotificationRouter(message, user('customer'));
  expect(route?.name).toBe(name);
  // `toMatchObject` passes over further parameters, so a row lists just those it cares about. A
  // row without any demands that the route has none.
  if (params) expect(route?.params).toMatchObject(params as object);
  else expect(route?.params).toBeUndefined();
});

// The word 'constructor' is a property that every plain object inherits: a lookup by bare key
// would find something there, where these expect nothing.
test.each<[string, NotificationPayload]>([
  ['that says nothing', {}],
  ['of an unknown kind', { typeid: 'constructor' }],
  ['of a bid without its number', { typeid: '14' }],
  ['that names a payment', asked({ amount: 5 }, 'BkashPayment')],
  ['that names no screen', asked({}, 'constructor')],
  ['whose parameters are a list', asked([1])],
  ['whose parameters are damaged', { ScreenName: 'OrderForResource', ScreenParameter: '{' }],
  ['of no service', { servicerequestid: 'constructor' }],
  ['whose parameters are missing', { ScreenName: 'OrderForResource' }],
])('a message %s opens nothing', (_what, message) => {
  expect(NotificationRouter(message, user('customer'))).toBeUndefined();
});

test('an order leads a driver to the refuelling, and others nowhere', () => {
  // The order number arrives as text and leaves as a number; 196 is the id of the refuelling
  // service, added by the router.
  expect(NotificationRouter({ orderid: '512' }, user('driver'))).toMatchObject({
    name: 'VerifiedFuelDriver',
    params: { orderid: 512, id: 196 },
  });
  expect(NotificationRouter({ orderid: '512' }, user('fa'))).toBeUndefined();
});

test('a name in both languages follows the language of the app', async () => {
  // The language outlives this test, so a later one that compares texts has to choose its own
  // first.
  speak('bn');
  expect(NotificationRouter(asked({ serviceName: bothNames }), user('customer'))?.params).toMatchObject({
    serviceName: 'কার ওয়াশ',
  });
});

// A row without a fourth entry expects no route. Only a literal `true` in `IsCustomerCanceled`
// turns the offer into a rejection, so `false` and a missing field lead to the same screen.
test.each<[MatchNews, object | null, Role, string?]>([
  ['notifyResource', {}, 'driver', 'OrderForResource'],
  ['notifyResource', { IsCustomerCanceled: false }, 'driver', 'OrderForResource'],
  ['notifyResource', { IsCustomerCanceled: true }, 'driver', 'CustomerRejected'],
  ['notifyResource', {}, 'customer'],
  ['notifyCustomer', {}, 'customer', 'DriverFound'],
  ['notifyCustomer', {}, 'driver'],
  ['notifyCustomer', null, 'customer'],
])('%s %j opens for a %s: %s', (event, news, role, name) =>
  expect(matchRoute(event, news, user(role))?.name).toBe(name),
);
