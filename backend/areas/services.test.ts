/*
 * Calls the services and garages of a running backend as a customer, as a technician and as
 * somebody not signed in, and checks the replies. All tests share one backend, started once and
 * closed at the end, and nothing here resets it between them. What a test saves should therefore
 * not upset those below it.
 */
import { afterAll, expect, test } from 'vitest';
import { startCalled } from '../caller';

const customer = '01711000001';
/**
 * Must also pass as a manager of his garage: saving a price and updating the profile both ask for
 * garageManager.
 */
const technician = '01711000003';
/** The technician's garage. */
const own = 2087;

const backend = await startCalled();
const { call } = backend;
afterAll(() => backend.close());

test('a garage sets its own price, which its staff and its customers then see', async () => {
  const price = { ServiceId: 303, Price: '১৩৫০' };
  // The price itself is valid, so it is the caller who is refused here; in the next call it is the
  // price.
  expect(await call('SAVE_SERVICE_PRICE', price, customer)).toMatchObject({ Success: false });
  expect(await call('SAVE_SERVICE_PRICE', { ...price, Price: '-5' }, technician)).toMatchObject({ Success: false });
  expect(await call('SAVE_SERVICE_PRICE', price, technician)).toMatchObject({ Success: true });

  const details = async (phone?: string) =>
    (await call('GET_SERVICE_DETAILS', { service: 303, language: 'english' }, phone)).Service
      ?.GarageSpecificServicePrice;
  expect([await details(technician), await details(customer), await details()]).toEqual([1350, null, null]);
  const { list } = await call('GET_GARAGES', { serviceId: 303, range: 10000 }, customer);
  // The pattern below has one entry, so exactly one garage may have a price of its own.
  const asked = list?.filter(({ GarageSpecificServicePrice }) => GarageSpecificServicePrice);
  expect(asked).toMatchObject([{ value: own, GarageSpecificServicePrice: 1350 }]);
});

test('a search finds the services of a group at any depth, and no groups unless they are ordered themselves', async () => {
  const { ultimateChilds = [] } = await call('GET_ULTIMATE_CHILD_SERVICES', { parentLevel: 72 });
  const names = ultimateChilds?.map(({ EnglishName }) => EnglishName);
  expect(names).toContain('Truck Brake Shoe Change');
  expect(names).toContain('Engine Servicing');
  // On an empty list this would hold too; the names found above rule that out.
  expect(names).not.toContain('Truck/Bus');
  expect(names).not.toContain('Bike Servicing');
});

// Undefined stands for a refusal, which carries no price. For service 5 the discount is 90, and
// 450 - 90 = 360. The first code is in small letters because case must not matter.
test.each([
  ['torvana10', 263, 1500, 1350],
  ['CLEAN20', 4, 3500, undefined],
  ['CLEAN20', 5, 450, 360],
  ['CLEAN20', 263, 999, undefined],
  ['NO-SUCH', 263, 999, undefined],
])('the coupon %s makes of service %i at %i taka: %s', async (coupon, service, serviceprice, price) => {
  const reply = await call('VERIFY_COUPON_CODE', { coupon, service, serviceprice }, customer);
  expect(reply.ServicePrice).toBe(price);
  expect(reply.Note).toBeTruthy();
});

test('a garage is only offered for what it does, the nearest first', async () => {
  const place = { latitude: 23.7465, longitude: 90.376 };
  const near = async (serviceId: number, vehicleType: 1 | 3) => {
    const asked = { serviceId, vehicleType, isDigitalGarage: false, range: null };
    return (await call('GET_GARAGES', { ...place, ...asked }, customer)).list?.map(({ label }) => label);
  };
  expect((await near(311, 1))?.[0]).toBe('ধানমন্ডি অটোমোবাইলস');
  // Shows that this garage can be found from here, so its absence below is due to the service and
  // vehicle, not the distance.
  expect(await near(223, 3)).toContain('উত্তরা বাইক পয়েন্ট');
  expect(await near(311, 1)).not.toContain('উত্তরা বাইক পয়েন্ট');
});

test('whatever a garage says of itself, its page leads to its own reviews', async () => {
  const said = { WorkshopName: 'A', Rank: 3, Description: '', Address: '', OffDays: '[]', HasPolish: false } as const;
  const sent = { ...said, Id: own, OpenHour: null, ClosingHour: null, ImageList: [], GarageCode: 'T-3114' };
  expect(await call('UPDATE_GARAGE_PROFILE', sent, technician)).toMatchObject({ Success: true });
  const { ServiceProviderResult } = await call('GET_GARAGE_PROFILE', { Id: own }, customer);
  // The code sent was T-3114, but the page must show T-2087, made from the garage's own number.
  expect(ServiceProviderResult).toMatchObject({ GarageCode: `T-${own}`, HasPolish: false });
});
