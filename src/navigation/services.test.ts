import i18next from 'i18next';
import { beforeAll, expect, test } from 'vitest';
import type { Role, UserInfoRecord } from '#/records/accounts';
import { serviceRoute, type KnownService, type ServicePlace } from './services';

beforeAll(() => i18next.init({ lng: 'en' }));

const route = (from: ServicePlace, service: number | KnownService, Role: Role = 'customer') =>
  serviceRoute(from, typeof service === 'number' ? { Id: service } : service, { Role } as UserInfoRecord)?.name;

test.each<[ServicePlace, number | KnownService, string | undefined, Role?]>([
  ['catalogue', 3, 'InteriorCleaningService'],
  ['catalogue', { Id: 3, ChildCount: 2 }, 'ServiceListByParent_Screen'],
  ['catalogue', { Id: 82, ChildCount: 2 }, 'EngineService'],
  ['catalogue', { Id: 82, ParentLevel: 150 }, 'EngineService'],
  ['catalogue', { Id: 900, ParentLevel: 151 }, 'serviceIntro'],
  ['catalogue', 70, 'ServiceDetails_Screen'],
  ['catalogue', 196, 'VerifiedFuel'],
  ['catalogue', 196, 'VerifiedFuelDriver', 'driver'],
  ['catalogue', 196, 'ServiceDetails_Screen', 'sp'],
  ['catalogue', { Id: 196, ChildCount: 1 }, 'ServiceListByParent_Screen', 'fa'],
  ['home', { Id: 72, ChildCount: 62 }, 'ServiceListByParent_Screen'],
  ['tile', 70, 'HealthCheckService'],
  ['tile', 222, 'TroubleshootService'],
  ['search', 2, 'CarWash'],
  ['search', 222, 'ServiceDetails_Screen'],
  ['search', { Id: 900, ParentLevel: 151 }, 'ServiceDetails_Screen'],
  ['link', 2, 'ServiceDetails_Screen'],
  ['message', 2, 'CarWash'],
  ['message', 196, 'ServiceDetails_Screen'],
  ['order', 3, 'ServiceDetails_Screen'],
  ['order', 196, undefined, 'sp'],
  ['vehicle', 213, 'Vehicles'],
  ['jobCard', 82, 'ServiceDetails_Screen'],
])('from %s, %o opens %s', (from, service, name, role) => {
  expect(route(from, service, role)).toBe(name);
});

test('a service takes along what its screen reads, and the monitoring no id: there, it would be a driver', () => {
  const names = { ServiceName: 'পেইন্টিং', EnglishName: 'Painting' };
  const more = { jobCardId: 512, commision: 10 };
  expect(serviceRoute('catalogue', { Id: 132, ...names }, null, more)?.params).toEqual({
    id: 132,
    serviceName: 'Painting',
  });
  expect(serviceRoute('catalogue', { Id: 900, ...names, ChildCount: 1 }, null, more)?.params).toEqual({
    id: 900,
    serviceName: 'Painting',
    ...more,
  });
  expect(serviceRoute('catalogue', { Id: 235 }, null, more)?.params).toBeUndefined();
});
