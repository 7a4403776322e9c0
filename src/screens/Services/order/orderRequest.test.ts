/*
 * Checks how the form's answers turn into the order that is sent, chiefly its place, provider and
 * day. Each row gives some answers and the fields expected from them. The loop splits off what
 * isn't an answer, namely the provider and two switches for home delivery, and puts these into the
 * settled values and the service.
 */
import { expect, test } from 'vitest';
import type { OrderScreenParams } from '#/navigation/params/services';
import type { UserInfoRecord } from '#/records/accounts';
import type { ServiceRecord } from '#/records/services';
import { orderRequest, type OrderAnswers } from './orderRequest';

const [SAVED, POSITION, TYPED] = [2, 3, 4] as const;
const address = { Id: 5, FullAddress: 'House 1' };
/**
 * It holds an address, typed words and a provider all at once, so the rows also show which of them
 * `orderRequest` leaves out for a given delivery.
 */
const open = { delivery: SAVED, address, typedAddress: 'Road 5', provider: 2087 };

// In the evening row, 18:30 UTC on 5 March is already 00:30 on 6 March at UTC+6, hence midnight of
// the 6th.
test.each<
  [what: string, given: Partial<OrderAnswers & { provider: number; isNever: boolean; isAlways: boolean }>, sent: object]
>([
  [
    'at a saved address',
    open,
    { deliveryLocationType: 2, deliveryLocation: 'House 1', userAddressId: 5, provider: '' },
  ],
  [
    'where the customer is',
    { ...open, delivery: POSITION },
    { deliveryLocationType: 3, deliveryLocation: '', provider: '' },
  ],
  ['at another address', { ...open, delivery: TYPED }, { deliveryLocationType: 4, deliveryLocation: 'Road 5' }],
  ['by the own technician', { ...open, ownTechnician: true }, { deliveryLocationType: 1, provider: 2087 }],
  [
    'by the own technician, always at home',
    { ...open, ownTechnician: true, isAlways: true },
    { deliveryLocationType: 2, deliveryLocation: 'House 1', provider: 2087 },
  ],
  [
    'at a garage, never at home',
    { ...open, isNever: true },
    { deliveryLocationType: 1, deliveryLocation: '', provider: 2087 },
  ],
  [
    'one evening in March',
    { date: '2099-03-05T18:30:00.000Z', slot: 3, nextService: 90 },
    { requestedDateTime: '2099-03-06 00:00:00', deliveryTimeSlot: 3, NextServiceAfterDays: 90 },
  ],
  ['without a call, else to the driver', { noCall: true, contact: 2 }, { isCallToConfirm: false, callOption: 2 }],
  ['for a vehicle in his own words', { model: 'Old Vespa' }, { vehicleid: 0, makemodel: 'Old Vespa' }],
])('an order %s', (_what, { provider = null, isNever, isAlways, ...answers }, sent) => {
  // Without `isNever` the service comes home. It mustn't be one done on the road: the typed
  // address in `open` would then turn the delivery into 4.
  const service = { Id: 302, isHomeDelivery: !isNever, IsOnlyHomeDelivery: isAlways } as ServiceRecord;
  const params = { service } satisfies OrderScreenParams;
  const settled = { user: {} as UserInfoRecord, vehicle: undefined, provider, customerphone: '' };
  const order = orderRequest(params, answers as OrderAnswers, {
    ...settled,
    isFreeOrder: false,
    coupon: '',
    price: null,
  });
  expect(order).toMatchObject(sent);
});
