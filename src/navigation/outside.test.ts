/*
 * Feeds the readers loose values, as a message or a link may bring them. What doesn't fit is
 * dropped by itself, while a needed parameter that is missing turns down the whole route.
 */
import { expect, test } from 'vitest';
import { speak } from '#/i18n/texts';
import { aName, anId, aPair, takes, takesService } from './outside';

const vehicle = { Id: 101, VehicleType: 1, Model: 'Allion' };

test.each<[object, object]>([
  [
    { id: '82', isFreeOrder: true },
    { id: 82, isFreeOrder: true },
  ],
  [{ id: 'x', isFreeOrder: 'yes', DiscountPercent: -5, vehicle: 'x' }, {}],
  [{ id: [82], vehicle: { ...vehicle, VehicleType: 9 } }, {}],
  [{ vehicle, jobCardId: 512 }, { vehicle }],
  [{ serviceName: { en: 'Engine', bn: '' } }, { serviceName: 'Engine' }],
  [{ serviceName: { bn: 'ইঞ্জিন' } }, { serviceName: 'ইঞ্জিন' }],
  [{ serviceName: ['x'], DiscountedFixedPrice: '900' }, { DiscountedFixedPrice: 900 }],
])('of %o a service takes %o', async (given, taken) => {
  // Names are read in the current language, which starts as Bengali; in English, a pair without
  // `en` still falls back to its `bn`.
  speak('en');
  expect(takesService(given as Record<string, unknown>)).toEqual(taken);
});

test('a route that lacks what it needs is not opened', () => {
  const read = takes({ id: anId, name: aPair, title: aName }, 'id', 'name');
  expect(read({ id: 5, name: 'Wash' })).toEqual({ id: 5, name: { en: 'Wash', bn: '' } });
  expect(read({ id: 5, name: {}, title: 'Wash' })).toBeUndefined();
});
