/*
 * Pins down what a garage offers for a service: its own price, a null price where it has set none
 * that fits, or undefined where it doesn't do the work. The cases share one price list and differ
 * in the job and in what is switched off.
 */
import { expect, test } from 'vitest';
import { offerOf } from './garageOffers';
import { paintConditions } from './garages';
import { vehicleTypes } from './vehicles';

const { car, suv, bike } = vehicleTypes;
const [wash, alignment, bikeWash, paint] = [
  { Id: 2, ParentLevel: 80 },
  { Id: 331, ParentLevel: 163 },
  { Id: 216, ParentLevel: 73 },
  { Id: 132, ParentLevel: 140 },
];
/**
 * The price without a vehicle type fits every kind. It stands before the one for an SUV, so the
 * 1250 case shows that the specific price wins whatever the order.
 */
const ServicePrices = [
  { ServiceId: 331, Price: 950 },
  { ServiceId: 331, VehicleType: suv, Price: 1250 },
  { ServiceId: 2, VehicleType: car, Price: 550 },
  { ServiceId: 216, VehicleType: bike, Price: 120 },
  { ServiceId: 132, VehicleType: car, ...paintConditions(), Price: 48_000 },
];

// The ids switched off may be the service's own, its parent's, or the group for all bikes, which
// counts only when the job names a bike.
test.each([
  ['its price for all', alignment, {}, [], { price: 950 }],
  ['that for the very kind', alignment, { VehicleType: suv }, [], { price: 1250 }],
  ['that for a car, as long as nobody says for what', wash, {}, [], { price: 550 }],
  ['that for a bike where only bikes are served', bikeWash, {}, [], { price: 120 }],
  ['what all ask for any other kind', wash, { VehicleType: suv }, [], { price: null }],
  ['its price for the paint', paint, paintConditions({ 'Painting_Color Type': 'Regular' }), [], { price: 48_000 }],
  ['what all ask for any other paint', paint, paintConditions({ 'Painting_Color Type': 'Pearl' }), [], { price: null }],
  ['nothing of what it doesn’t do', wash, {}, [2], undefined],
  ['nor of a group that it doesn’t do', wash, {}, [80], undefined],
  ['nor for a kind that it doesn’t serve', alignment, { VehicleType: bike }, [73], undefined],
] as const)('a garage offers %s', (_what, service, job, off, offer) =>
  expect(offerOf({ DisabledServiceIds: [...off], ServicePrices }, service, job)).toEqual(offer),
);

test('without a booth a garage paints in the open, at its price for that', () => {
  const inTheOpen = paintConditions({ 'Painting_Booth Painting': 'No' });
  const prices = [...ServicePrices, { ServiceId: 132, ...inTheOpen, Price: 40_000 }];
  const garage = { DisabledServiceIds: [], ServicePrices: prices, HasPaintBooth: false };
  // An empty job falls back to painting without a booth, so it gets 40,000; asking for a booth
  // outright gives no offer.
  expect([{}, inTheOpen, paintConditions()].map((job) => offerOf(garage, paint, job)?.price)).toEqual([
    40_000,
    40_000,
    undefined,
  ]);
});
