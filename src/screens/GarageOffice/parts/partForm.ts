import { typedNumber } from '#/i18n/numbers';
import type { TextPair } from '#/i18n/texts';
import { carries } from '#/records/carries';
import { allKeywords, partConditions, partModel, type PartsPriceRecord, type PartsSaveRequest } from '#/records/stock';

/** What the form for a part holds; numbers are kept as they are typed. */
export interface PartAnswers {
  name: string;
  partId: number | null;
  maker: string;
  makerId: number | null;
  model: string;
  number: string;
  modelId: number | null;
  size: string;
  unit: { Id: number; Name: string };
  /** Null is the garage's usual one. */
  warranty: string | null;
  price: string;
  count: string;
  keywords: string[];
  /** Typed, but not added yet. */
  keyword: string;
  condition: number | null;
  country: number | null;
  grade: number | null;
  isForOthers: boolean;
  delivers: boolean | null;
  isInDhaka: boolean;
  chargeInDhaka: string;
  isOutside: boolean;
  chargeOutside: string;
}

const [NEW, RECONDITIONED] = partConditions.map(({ value }) => value);
const CHARGES = { inDhaka: '100', outside: '300' };

/** What begins anew for buyers who have to come themselves. */
export const notDelivered = {
  delivers: false,
  isInDhaka: false,
  chargeInDhaka: CHARGES.inDhaka,
  isOutside: false,
  chargeOutside: CHARGES.outside,
};

export const answersOf = (part: PartsPriceRecord | null | undefined): PartAnswers => ({
  name: part?.PartsName ?? '',
  partId: part?.PartsId ?? null,
  maker: part?.PartsManufacturerName ?? '',
  makerId: part?.PartsManufacturerId ?? null,
  model: part?.PartsModelName ?? '',
  number: part?.PartsModelNo ?? '',
  modelId: part?.PartsModelId ?? null,
  size: String(part?.PackageSizeInUnit ?? 1),
  unit: part?.PartsUnitTypeId ? { Id: part.PartsUnitTypeId, Name: part.PartsUnitTypeName } : { Id: 3, Name: 'Piece' },
  warranty: part ? String(part.WarrentyInMonth ?? 0) : null,
  price: String(part?.SupplierPrice ?? ''),
  count: String(part ? (part.StockCount ?? 0) : 1),
  keywords: part?.Tags ?? [],
  keyword: '',
  condition: part ? (part.IsReConditioned ? RECONDITIONED! : NEW!) : null,
  country: part?.PMCId ?? null,
  grade: part?.Grade ?? null,
  isForOthers: part?.IsForOthers ?? false,
  delivers: part?.IsDeliveryAvailable ?? null,
  isInDhaka: part?.IsDeliveredInDhaka ?? false,
  chargeInDhaka: String(part?.DeliveryChargeInDhaka ?? CHARGES.inDhaka),
  isOutside: part?.IsDeliveredOutSideDhaka ?? false,
  chargeOutside: String(part?.DeliveryChargeOutSideDhaka ?? CHARGES.outside),
});

/** The own stock that is told can't be less than what there was; a copy begins a stock of its own. */
export const isTooFew = ({ count }: PartAnswers, part: PartsPriceRecord | null | undefined) =>
  !!part?.Id && Number(count) < (part.StockCount ?? 0);

export const tooLow = (least: number | null | undefined): TextPair => ({
  en: `Can't be less than ${least}`,
  bn: `${least} এর কম হতে পারবে না`,
});

/** Whether it can be saved. */
export function isComplete(answers: PartAnswers, part: PartsPriceRecord | null | undefined) {
  const sent = partRequest(answers, { part, garage: null, pictures: [], warranty: 0 });
  const { PackageSizeInUnit, WarrentyInMonth, DeliveryChargeInDhaka, DeliveryChargeOutSideDhaka } = sent;
  const count = typedNumber(sent.StockCount, true);
  return (
    !!sent.PartsName &&
    typedNumber(sent.SupplierPrice) > 0 &&
    // What is sold out can still get another price.
    count >= (part?.Id ? 0 : 1) &&
    !isTooFew(answers, part) &&
    [PackageSizeInUnit, WarrentyInMonth, DeliveryChargeInDhaka ?? '0', DeliveryChargeOutSideDhaka ?? '0'].every(
      (typed) => typedNumber(typed) >= 0,
    )
  );
}

/** A part as it is sent. The one that it was begun from is changed if it is the garage's own, else copied. */
export const partRequest = (answers: PartAnswers, { part, garage, pictures, warranty }: Settled): PartsSaveRequest => ({
  Id: part ? part.Id : null,
  PartsPriceId: part?.PartsPriceId ?? null,
  PartsId: answers.partId,
  PartsName: answers.name.trim(),
  PartsModelId: answers.modelId,
  PartsModelName: answers.model,
  PartsModelNo: answers.number,
  PartsManufacturerId: answers.makerId,
  PartsManufacturerName: answers.maker,
  PackageSizeInUnit: answers.size,
  PartsUnitTypeId: answers.unit.Id,
  WarrentyInMonth: answers.warranty ?? String(warranty),
  ServiceProviderId: garage,
  SupplierPrice: answers.price,
  StockCount: answers.count,
  PartsManufacturingCountryId: answers.country,
  Grade: answers.grade,
  // Whoever doesn't say that it is new sells no new part.
  IsReConditioned: answers.condition !== NEW,
  ImageURLs: pictures,
  Tags: allKeywords(answers.keywords, answers.keyword),
  IsForOthers: answers.isForOthers,
  IsDeliveryAvailable: answers.delivers,
  IsDeliveredInDhaka: !!answers.delivers && answers.isInDhaka,
  DeliveryChargeInDhaka: answers.delivers && answers.isInDhaka ? answers.chargeInDhaka || CHARGES.inDhaka : null,
  IsDeliveredOutSideDhaka: !!answers.delivers && answers.isOutside,
  DeliveryChargeOutSideDhaka: answers.delivers && answers.isOutside ? answers.chargeOutside || CHARGES.outside : null,
  Version: part?.Version,
});

/** Whether an entry of the stock is what was sent. */
export const isSamePart = (part: PartsPriceRecord, sent: PartsSaveRequest) => {
  const { PartsName, SupplierPrice, StockCount, WarrentyInMonth, Grade, IsReConditioned, IsForOthers } = sent;
  const same = { PartsName, SupplierPrice, StockCount, WarrentyInMonth, Grade, IsReConditioned, IsForOthers };
  return partModel(part) === partModel(sent) && carries(part, same);
};

interface Settled {
  part: PartsPriceRecord | null | undefined;
  garage: number | null;
  /** Their addresses. */
  pictures: string[];
  /** The garage's usual one, in months. */
  warranty: number;
}
