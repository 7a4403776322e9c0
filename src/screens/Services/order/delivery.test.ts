/*
 * Checks the delivery rules as tables: which places and whether a garage are asked for, where
 * delivery begins, who is asked at all, and what is quoted. Rows build their parameters with `of`
 * and name just the fields that matter to them. The functions under test are called directly,
 * without rendering anything.
 */
import { expect, test } from 'vitest';
import type { UserInfoRecord } from '#/records/accounts';
import type { ServiceRecord } from '#/records/services';
import { asksForDelivery, deliveryQuestions, isQuoted, startingDelivery } from './delivery';

const [GARAGE, SAVED, POSITION, TYPED] = [1, 2, 3, 4] as const;
/**
 * The order counts too, since `toMatchObject` compares arrays element by element.
 */
const all = [GARAGE, SAVED, POSITION, TYPED];
const home = { isHomeDelivery: true };
/**
 * `more` lands beside the service, not in it: `providerList` and `garageInfo` belong to the
 * order's parameters.
 */
const of = (service: Partial<ServiceRecord>, more = {}) => ({ service: service as ServiceRecord, ...more });
const garageInfo = { value: 1, label: 'Garage', rankValue: 3 };
const lpg = (answer: string) => ({ additionalServiceInformation: { 'LPG Conversion_Service Location': answer } });

// `technician` is returned as well but not compared. In the last row the one provider makes
// `isAsked` true: gas conversion first drops the garage, leaving 2, 3 and 4, then just 2 is
// offered, and no garage is asked for.
test.each([
  ['comes home, too', of(home), GARAGE, all, true],
  ['comes home, as chosen', of(home), SAVED, all, false],
  ['only comes home', of({ ...home, IsOnlyHomeDelivery: true }), SAVED, [SAVED, POSITION, TYPED], false],
  ['never comes home', of({}), GARAGE, [], true],
  ['was opened from a garage', of(home, { garageInfo }), GARAGE, [], true],
  [
    'only comes home, though opened from a garage',
    of({ ...home, IsOnlyHomeDelivery: true }, { garageInfo }),
    SAVED,
    [SAVED, POSITION, TYPED],
    false,
  ],
  ['waits for quotations', of(home, { providerList: [1, 2] }), GARAGE, [], false],
  ['is a group of quotations', of({ ...home, ParentLevel: 151 }), GARAGE, [], false],
  ['is painting', of({ ...home, Id: 132 }), GARAGE, [], false],
  ['is gas conversion at a garage', of({ ...home, Id: 100 }), GARAGE, [], false],
  ['is gas conversion at home', of({ ...home, Id: 100 }), SAVED, [SAVED, POSITION, TYPED], false],
  ['is gas conversion at home, quoted', of({ ...home, Id: 100 }, { providerList: [1] }), SAVED, [SAVED], false],
])('a service that %s asks for places and a garage', (_what, params, type, places, garage) =>
  expect(deliveryQuestions(params, type)).toMatchObject({ places, garage }),
);

// The wizard's answer outranks the last choice: with 'Garage' the result is 1, although the last
// choice, 2, is among the places offered for service 100.
test.each([
  ['as last time', of(home), TYPED, TYPED],
  ['at a garage where it never comes home', of({}), SAVED, GARAGE],
  ['at home where it only comes there', of({ ...home, IsOnlyHomeDelivery: true }), GARAGE, SAVED],
  ['in the garage that was opened', of(home, { garageInfo }), SAVED, GARAGE],
  ['where the wizard was told', of({ ...home, Id: 100 }, lpg('Home Service')), GARAGE, SAVED],
  ['not at home where the wizard was told otherwise', of({ ...home, Id: 100 }, lpg('Garage')), SAVED, GARAGE],
  ['at home by the wizard itself', of({ Id: 100 }, { serviceLocation: 'Home' }), undefined, SAVED],
])('delivery begins %s', (_how, params, last, type) => expect(startingDelivery(params, true, last)).toBe(type));

// Service 302 appears with each role, so there the role alone decides. A date already given ends
// the questions for service 100, but not for 132.
test.each([
  ['customer', { Id: 302 }, {}, true],
  ['customer', { Id: 7 }, {}, false],
  ['customer', { Id: 100 }, { DeliveryDate: '2027-02-01' }, false],
  ['customer', { Id: 132 }, { DeliveryDate: '2027-02-01' }, true],
  ['driver', { Id: 302 }, {}, true],
  ['sp', { Id: 302 }, {}, false],
  ['fa', { Id: 302 }, {}, false],
])('a %s who orders %j with %j is asked about the delivery: %s', (Role, service, more, isAsked) =>
  expect(asksForDelivery(of(service, more), { Role } as UserInfoRecord)).toBe(isAsked),
);

// Service 132 needs more than one garage to be quoted, whereas the first row is quoted by its
// service alone, with no list.
test.each([
  [{ ParentLevel: 150 }, null, true],
  [{ Id: 132 }, [1, 2], true],
  [{ Id: 132 }, [1], false],
  [{ Id: 302 }, [1, 2], false],
])('%j with the garages %j is quoted: %s', (service, providerList, quoted) =>
  expect(isQuoted(of(service, { providerList }))).toBe(quoted),
);
