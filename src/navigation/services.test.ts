/*
 * Checks which screen `serviceRoute` picks for a place, a service and a role, and what it hands
 * over. The table compares names only; the tests below it look at the parameters.
 */
import { beforeAll, expect, test } from 'vitest';
import { speak } from '#/i18n/texts';
import type { Role, UserInfoRecord } from '#/records/accounts';
import type { VehicleRecord } from '#/records/vehicles';
import { serviceRoute, type KnownService, type ServicePlace } from './services';

// `serviceRoute` takes the name from `textOf`, so the language must be set before 'Painting' can
// be expected.
beforeAll(() => speak('en'));

/**
 * A bare number becomes a record with only an id, so neither children nor a parent level sway the
 * choice.
 */
const route = (from: ServicePlace, service: number | KnownService, Role: Role = 'customer') =>
  serviceRoute(from, typeof service === 'number' ? { Id: service } : service, { Role } as UserInfoRecord)?.name;

// Children lead to the list only where the service's traits allow it: 3 gives way to its list, 82
// keeps its own screen. Refuelling, 196, depends on the role, and an 'sp' gets the details, or
// nothing when an order is repeated.
test.each<[ServicePlace, number | KnownService, string | undefined, Role?]>([
  ['catalogue', 3, 'InteriorCleaningService'],
  ['catalogue', { Id: 3, ChildCount: 2 }, 'ServiceListByParent_Screen'],
  ['catalogue', { Id: 82, ChildCount: 2 }, 'EngineService'],
  ['catalogue', { Id: 82, ParentLevel: 150 }, 'EngineService'],
  ['catalogue', { Id: 900, ParentLevel: 151 }, 'serviceIntro'],
  ['catalogue', 70, 'HealthCheckService'],
  ['catalogue', 331, 'ServiceDetails_Screen'],
  ['catalogue', 196, 'VerifiedFuel'],
  ['catalogue', 196, 'VerifiedFuelDriver', 'driver'],
  ['catalogue', 196, 'ServiceDetails_Screen', 'sp'],
  ['catalogue', { Id: 196, ChildCount: 1 }, 'ServiceListByParent_Screen', 'fa'],
  ['home', { Id: 72, ChildCount: 62 }, 'ServiceListByParent_Screen'],
  ['search', 222, 'TroubleshootService'],
  ['search', { Id: 900, ParentLevel: 151 }, 'ServiceDetails_Screen'],
  ['outside', 196, 'VerifiedFuel'],
  ['order', 4, 'PolishService'],
  ['order', 196, undefined, 'sp'],
  ['vehicle', 69, 'BikeInsuranceService'],
  ['vehicle', 196, 'ServiceDetails_Screen', 'sp'],
])('from %s, %o opens %s', (from, service, name, role) => {
  expect(route(from, service, role)).toBe(name);
});

test('a service takes along what was chosen before, and the monitoring no id: there, it would be a driver', () => {
  const painting = { Id: 132, ServiceName: 'পেইন্টিং', EnglishName: 'Painting' };
  const garageInfo = { value: 2087, label: 'ঢাকা অটো কেয়ার', rankValue: 3 as const };
  expect(serviceRoute('catalogue', painting, null, { garageInfo })).toEqual({
    name: 'PaintingService',
    params: { id: 132, serviceName: 'Painting', garageInfo },
  });
  // Only a customer's phone would be passed on here; the garage is dropped, and no parameters
  // remain.
  expect(serviceRoute('catalogue', { Id: 235 }, null, { garageInfo })?.params).toBeUndefined();
});

test('a vehicle that was chosen before leads to its year of services', () => {
  const vehicle = { Id: 102, VehicleType: 3, CustomerPhone: '+8801819220045' } as VehicleRecord;
  const routeOf = (known: Partial<VehicleRecord>) =>
    serviceRoute('search', { Id: 213 }, null, { vehicle: { ...vehicle, ...known } });
  const customerPhone = vehicle.CustomerPhone;
  // The id is no longer the 213 that was asked for: type 3 is a bike, whose subscription is 214.
  // The phone comes from the vehicle, as the caller gives none.
  expect(routeOf({})).toEqual({
    name: 'ServiceCalendarBike',
    params: { id: 214, vehicleId: 102, vehicleType: 3, customerPhone },
  });
  // Once the calendar exists, `id` is that of the calendar, not of a service.
  expect(routeOf({ IsSerViceCalendarCreated: true, ServiceCalendarId: 5001 })).toEqual({
    name: 'ServiceCalendarUpdate',
    params: { id: 5001, customerPhone },
  });
});

test('a service that is meant for a job card gets there from its details', () => {
  // Either mark is enough to keep service 4 from its own screen, PolishService.
  for (const more of [{ jobCardId: 512, commision: 10 }, { fromJobCard: true }])
    expect(serviceRoute('catalogue', { Id: 4 }, null, more)).toMatchObject({
      name: 'ServiceDetails_Screen',
      params: { id: 4, ...more },
    });
});
