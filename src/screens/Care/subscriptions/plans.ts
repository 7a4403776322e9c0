import type { TextKey, TextPair } from '#/i18n/texts';
import type { CalendarDelivery } from '#/records/subscriptions';
import { noPart, type PartChoice } from '../engine/usePart';

/** A service of the year. */
export interface YearlyService {
  id: number;
  title: TextKey;
  /** How often a year it can be had; a cover has one number only, and is taken or not. */
  times: number | number[];
}

export interface YearAnswers {
  /** How often a year. The filters are changed along with the oil. */
  oilChanges: number;
  oil: PartChoice | null;
  /** In litres; null without it. */
  flushing: number | null;
  /** What is null isn't changed. */
  airFilter: PartChoice | null;
  oilFilter: PartChoice | null;
  plugs: PartChoice | null;
  plugChanges: number | null;
  /** How often a year, by service. */
  times: Record<number, number>;
  delivery: CalendarDelivery | null;
  /** At once, or each service by itself. */
  payment: typeof PAY_NOW | typeof PAY_LATER;
}

export const PAY_NOW = 1;
export const PAY_LATER = 3;
export const OIL_CHANGES = [2, 3, 4, 6, 12];
export const PLUG_CHANGES = [1, 2, 4, 6, 12, 0];

export interface YearPlan {
  start: YearAnswers;
  /** What oil, flushing oil and plugs can be had of. */
  amounts: { oil: number[]; flushing: number[]; plugs: number[] };
  usual: { flushing: number; plugs: number };
  /** How often the plugs are changed is said in English only. */
  plugsInEnglish?: boolean;
  oilTitle: TextKey;
  /** Both filters belong to the year. */
  needsFilters: boolean;
  /** Under this name the amount of flushing oil is sent. */
  flushingName: string;
  /** The steps between the parts and the payment. */
  steps: Record<string, { title: TextKey; services: YearlyService[] }>;
  /** The services in the order in which they are sent. */
  sent: number[];
  /** The same when the way to the customer is priced; none where the garage does it all. */
  delivered: number[] | null;
  deliveries: { value: CalendarDelivery; label: TextPair }[];
  discount: TextPair;
}

const often = [0, 1, 2, 3, 4, 6, 12];
const packs = [2, 3, 4, 5, 6, 8, 12];

export const carPlan: YearPlan = {
  start: {
    oilChanges: 4,
    oil: { brand: 1, model: 3, amount: 4 },
    flushing: null,
    airFilter: { ...noPart, model: 93 },
    oilFilter: { ...noPart, model: 94 },
    plugs: null,
    plugChanges: null,
    times: { 3: 2, 2: 12, 4: 2, 39: 2, 185: 2, 171: 1, 119: 1 },
    delivery: null,
    payment: PAY_NOW,
  },
  amounts: { oil: packs, flushing: [1, 2, 3, 4, 0], plugs: packs },
  usual: { flushing: 2, plugs: 4 },
  plugsInEnglish: true,
  oilTitle: 'service:oil_type',
  needsFilters: true,
  flushingName: 'Engine Flushing Oil_Amount',
  steps: {
    cleaning: {
      title: 'service:cleaning_servicing',
      services: [
        { id: 3, title: 's_calendar:interior', times: often },
        { id: 2, title: 's_calendar:car_body_wash', times: often },
        { id: 4, title: 's_calendar:polish', times: often },
      ],
    },
    servicing: {
      title: 's_calendar:servicing_safety',
      services: [
        { id: 39, title: 's_calendar:car_ac', times: often },
        { id: 185, title: 's_calendar:wheel_brake', times: often },
      ],
    },
    covers: {
      title: 'service:insurance_fitness',
      services: [
        { id: 61, title: 'service:roadside', times: 2 },
        { id: 68, title: 'service:third_party_insurance', times: 1 },
        { id: 171, title: 'service:health_checkup', times: 1 },
        { id: 119, title: 'service:fitness_help', times: 1 },
      ],
    },
  },
  sent: [3, 2, 4, 39, 185, 61, 68, 171, 119, 183, 194],
  delivered: [3, 2, 4, 39, 185, 235, 61, 68, 171, 119, 183, 194],
  deliveries: [
    { value: 'home', label: { en: 'Home Service', bn: 'হোম সার্ভিস' } },
    { value: 'garage', label: { en: 'Torvana Garage', bn: 'তোরভানা গ্যারেজ' } },
  ],
  discount: { en: 'Discount offer', bn: 'ডিসকাউন্ট অফার' },
};

export const bikePlan: YearPlan = {
  start: {
    oilChanges: 12,
    oil: { brand: 1, model: 3, amount: 1 },
    flushing: null,
    airFilter: null,
    oilFilter: null,
    plugs: null,
    plugChanges: null,
    times: { 216: 12, 217: 2 },
    delivery: 'garage',
    payment: PAY_NOW,
  },
  amounts: { oil: [1], flushing: [1], plugs: [1, ...packs, 0] },
  usual: { flushing: 1, plugs: 1 },
  oilTitle: 'service:model',
  needsFilters: false,
  flushingName: 'Engine FLushing Oil_Amount',
  steps: {
    wash: {
      title: 'service:cleaning_servicing',
      services: [
        { id: 216, title: 'service:foam', times: [0, 6, 9, 12] },
        { id: 217, title: 'service:full', times: [0, 1, 2, 3] },
      ],
    },
    covers: {
      title: 'service:insurance_fitness',
      services: [
        { id: 69, title: 'service:insurance', times: 1 },
        { id: 219, title: 'service:health_coverage', times: 1 },
        { id: 220, title: 'service:damage_coverage', times: 1 },
      ],
    },
  },
  sent: [216, 217, 69, 219, 220],
  delivered: null,
  deliveries: [{ value: 'garage', label: { en: 'Torvana partner garages', bn: 'তোরভানা পার্টনার গ্যারেজ' } }],
  discount: { en: 'Discount', bn: 'ডিসকাউন্ট' },
};
