import { expect, test } from 'vitest';
import type { OrderDraft } from './newOrders';
import type { DeliveryType } from './orders';
import { isSameOrder, isSameYear } from './sameOrder';

const home = 'House 1, Gulshan';
const sent = {
  service: 2,
  vehicleid: 101,
  requestedDateTime: '2026-05-04T12:00:00+06:00',
  deliveryLocationType: 2,
  deliveryLocation: home,
} as OrderDraft;
const found = {
  ServiceId: 2,
  VehicleId: 101,
  deliveryDate: '2026-05-04T06:00:00.000Z',
  deliveryAddressType: 2 as DeliveryType,
  orderDeliveryAddress: home,
  serviceProviderName: 'Clinic',
  additionalInformations: ['Scratched', 'Ring twice'].map((AttributeValue, index) => ({
    AttributeName: `Text_Problem${index + 1}`,
    AttributeValue,
    IsFixed: false,
  })),
};

test.each<[string, Partial<OrderDraft>, Partial<typeof found>, boolean]>([
  ['the same wash', {}, {}, true],
  ['another service', {}, { ServiceId: 3 }, false],
  ['a wash of the other car', {}, { VehicleId: 102 }, false],
  ['a wash on another day', {}, { deliveryDate: '2026-05-05T06:00:00.000Z' }, false],
  ['a day without a zone', { requestedDateTime: '2026-05-04 00:00:00' }, {}, true],
  ['an order without a day', { requestedDateTime: null }, {}, true],
  ['a wash at another address', { deliveryLocation: 'Office' }, {}, false],
  ['a wash in the garage', {}, { deliveryAddressType: 1 }, false],
  ['a wash with the same note', { note: 'Ring twice ' }, {}, true],
  ['a wash with another note', { note: 'Bring water' }, {}, false],
  ['a wash in another garage', {}, { serviceProviderName: 'Car Care' }, false],
])('%s', (_what, order, record, isSame) =>
  expect(isSameOrder({ ...sent, ...order }, { ...found, ...record }, 'Clinic')).toBe(isSame),
);

test.each([
  ['the same', [82, 2, 2, 2], true],
  ['what somebody else has chosen', [82, 3], false],
])('a year of service and washes, and %s', (_what, services, isSame) => {
  const year = [
    { serviceId: 82, selected: '4,0' },
    { serviceId: 2, selected: 3 },
    { serviceId: 3, selected: 0 },
  ];
  expect(
    isSameYear(
      year,
      services.map((serviceId) => ({ serviceId })),
    ),
  ).toBe(isSame);
});
