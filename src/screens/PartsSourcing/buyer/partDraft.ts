import { parseDate, plainDay } from '#/i18n/dates';
import { fitsNumber, typedNumber } from '#/i18n/numbers';
import {
  requisitionVehicleTypes,
  type NewPartsRequisition,
  type NewRequisitionBatch,
  type PartsCategoryEntry,
  type PartsTypeEntry,
} from '#/records/bidding';
import type { NamedPart } from '#/records/parts';
import { dayAhead } from '#/records/timeSlots';

/** One part as a buyer describes it. */
export interface PartDraft {
  category: PartsCategoryEntry | null;
  type: PartsTypeEntry | null;
  name: string;
  /** Without an id it is none that the catalogue knows. */
  maker: { Id: number | null; Name: string };
  model: string;
  modelNumber: string;
  /** Numbers stay as they were typed. */
  count: number | string;
  warranty: number | string;
  price: string;
  condition: number | null;
  country: number | null;
  grade: number | null;
  /** Addresses. */
  voice: string | null;
  image: string | null;
  note: string;
  paymentMode: number;
  date: string | null;
}

const [COUNT, MONTHS] = [1, 6];

export const newPart: PartDraft = {
  category: null,
  type: null,
  name: '',
  maker: { Id: null, Name: '' },
  model: '',
  modelNumber: '',
  count: COUNT,
  warranty: MONTHS,
  price: '',
  condition: null,
  country: null,
  grade: null,
  voice: null,
  image: null,
  note: '',
  paymentMode: 1,
  date: null,
};

/** Choosing a category keeps the part's name, but no kind of another category. */
export const inCategory = (category: PartsCategoryEntry, { type }: PartDraft): Partial<PartDraft> => ({
  category,
  type: type?.PartsTypeCategory === category.Id ? type : null,
});

/** What counts pieces, months and taka does so in whole numbers. No part is wanted 0 times. */
export const hasNumbers = ({ count, warranty, price }: PartDraft) =>
  [count, warranty, price].every((typed) => fitsNumber(String(typed), true)) && typedNumber(String(count)) !== 0;

const same = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();

/** The makers whose names hold what was typed; none once it says one of them whole. */
export function suggestedMakers(typed: string, makers: NamedPart[]) {
  const found = makers.filter(({ Name }) => Name.toLowerCase().includes(typed.trim().toLowerCase()));
  return found.length === 1 && same(found[0]!.Name, typed) ? [] : found;
}

/** The part as it goes on the list: what was emptied is usual, and a maker whose whole name was typed is picked. */
export const settled = (part: PartDraft, makers: NamedPart[]): PartDraft => ({
  ...part,
  count: part.count || COUNT,
  warranty: part.warranty || MONTHS,
  date: dayAhead(part.date),
  maker: { ...part.maker, Id: part.maker.Id ?? makers.find(({ Name }) => same(Name, part.maker.Name))?.Id ?? null },
});

const isSamePart = (one: PartDraft, other: PartDraft) =>
  one.category?.Id === other.category?.Id && one.name === other.name;

/** A part takes the place of the one that it was made from, and of another by the same name. */
export const withPart = (parts: PartDraft[], part: PartDraft, from?: PartDraft) => [
  ...parts.filter((one) => one !== from && !isSamePart(one, part)),
  part,
];

/** Suppliers and buyers talk through the platform. Only the first blank is passed over. */
export const hasPhoneNumber = (note: string) => /\d{11}|\(\d{3}\)\s?-\d{6}/.test(note.replace(' ', ''));

export interface RequisitionDraft {
  /** The code of the vehicle that the parts are for. */
  type: number | null;
  model: string;
  parts: PartDraft[];
}

/** In English in both languages: suppliers read it, too. */
export const batchName = ({ type, model }: RequisitionDraft) =>
  `${requisitionVehicleTypes.find(({ value }) => value === type)?.label.en}-${model.trim()}-Parts`;

/** Who makes the part reaches suppliers in the note, where the catalogue doesn't know him. In English, as they read it. */
function noteOf({ maker, note }: PartDraft) {
  const unknown = maker.Id === null && maker.Name.trim();
  return [unknown && `Manufacturer: ${unknown}`, note].filter(Boolean).join('\n') || null;
}

/** What is sent. All parts are for the vehicle that is chosen in the end. */
export const requisitionOf = (wanted: RequisitionDraft): NewRequisitionBatch => ({
  VehicleType: wanted.type!,
  BatchName: batchName(wanted),
  Requisitions: wanted.parts.map((part): NewPartsRequisition => {
    const day = parseDate(dayAhead(part.date));
    return {
      Name: part.name,
      PartsModel: `${part.model} ${part.modelNumber}`,
      CarModel: wanted.model.trim(),
      ManufacturerId: part.maker.Id,
      PartsType: part.type?.Id,
      NumberOfParts: part.count,
      Warranty: part.warranty,
      Condition: part.condition,
      Grade: part.grade,
      Country: part.country,
      VoiceMessage: part.voice,
      EstimatedPrice: part.price || null,
      Note: noteOf(part),
      ImageLink: part.image,
      PaymentMode: part.paymentMode,
      ExpectedDateToBeDelivered: day ? plainDay(day) : null,
      VehicleType: wanted.type!,
      PartsTypeCategory: part.category!.Id,
    };
  }),
});
