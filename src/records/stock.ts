import type { TextPair } from '#/i18n/texts';

/** What garages and suppliers have in stock, under the names that the wire uses. Prices are in taka. */

/** An offer of one part; `Id` and `PartsPriceId` together name it. */
export interface PartsPriceRecord {
  /** The garage's own entry; 0 where there is none, as for a supplier's part. */
  Id: number;
  /** Another one after every change of what can be saved of it. Older back ends leave it out. */
  Version?: string;
  PartsPriceId: number;
  PartsId: number;
  PartsName: string;
  PartsModelId: number;
  /** "Unspecified" where the offer leaves it open, like the next and the manufacturer. */
  PartsModelName: string;
  PartsModelNo: string;
  PartsManufacturerId: number;
  PartsManufacturerName: string;
  PackageSizeInUnit: number;
  PartsUnitTypeId: number;
  PartsUnitTypeName: string;
  WarrentyInMonth: number;
  /** What customers pay; the back end works it out. */
  Price: number;
  SupplierPrice: number;
  StockCount?: number | null;
  StockAvailable: number;
  ImageURLs?: string[] | null;
  Tags?: string[] | null;
  Grade: number | null;
  GradeName: string | null;
  IsReConditioned: boolean;
  Condition: string | null;
  /** Where it was made. */
  PMCId: number;
  PMCEnglishName: string;
  /** Other garages may buy it. */
  IsForOthers: boolean;
  IsVerified: boolean;
  IsDeliveryAvailable?: boolean | null;
  IsDeliveredInDhaka: boolean;
  DeliveryChargeInDhaka: number | null;
  IsDeliveredOutSideDhaka: boolean;
  DeliveryChargeOutSideDhaka: number | null;
  ServiceProviderId: number;
  SupplierName: string;
  SupplierWorkshopName: string | null;
  SupplierAddress: string | null;
  SupplierPhone: string | null;
  SupplierAlternatePhone: string | null;
  SupplierLatitude: number | null;
  SupplierLongitude: number | null;
  DistanceKMString: string | null;
  DistanceKMStringBn: string | null;
}

/** Whose parts are looked for. */
export const partSources = { any: 1, own: 2, garages: 3, suppliers: 4 } as const;

export interface PartsFilters {
  source: number | null;
  condition: number | null;
  country: number | null;
  grade: number | null;
  tags: { Id: number; Name: string }[];
  keywords: string[];
  /** In kilometres. */
  range: number;
}

export const anyParts: PartsFilters = {
  source: partSources.any,
  condition: null,
  country: null,
  grade: null,
  tags: [],
  keywords: [],
  range: 10,
};

/** Keywords that were added, and the one that stands typed. */
export const allKeywords = (added: string[], typed: string) => [...added, typed.trim()].filter(Boolean);

/** Whether there is something to look for: the distance alone is no wish. */
export const isNarrowed = ({ range: _, tags, keywords, ...choices }: PartsFilters) =>
  Object.values(choices).some((choice) => choice !== null) || tags.length + keywords.length > 0;

/** A page of the offers; a garage's own stock is asked for without any wishes. */
export interface PartsSearchQuery {
  ServiceProviderId: number | null;
  source: number | null;
  /** From 0. */
  PageNum: number;
  PageSize: number;
  /** The same text is looked for in all three. */
  PartsName?: string;
  PartsModelName?: string;
  PartsModelNo?: string;
  IsReConditioned?: boolean | null;
  PartsManufacturingCountryId?: number | null;
  Grade?: number | null;
  TagIds?: number[];
  Tags?: string[];
  RangeKM?: number;
}

const RECONDITIONED = 2;

/** What is asked of the offers by a text and filters. */
export const partsQuery = (
  text: string,
  { source, condition, country, grade, tags, keywords, range }: PartsFilters,
) => ({
  PartsName: text,
  PartsModelName: text,
  PartsModelNo: text,
  source,
  IsReConditioned: condition === null ? null : condition === RECONDITIONED,
  PartsManufacturingCountryId: country,
  Grade: grade,
  TagIds: tags.map(({ Id }) => Id),
  Tags: [...tags.map(({ Name }) => Name), ...keywords],
  RangeKM: range,
});

/** Stands where an offer leaves open what it is. */
export const UNKNOWN = 'Unspecified';
/** Some offers have nothing there in place of the word. */
const known = (text: string | null) => (text ?? '').replace(UNKNOWN, '').trim();

/** "Brake Pad Allion-D2118", as a job card carries it. */
export const fullPartName = ({ PartsName, PartsModelName, PartsModelNo }: PartsPriceRecord) =>
  `${PartsName ?? ''} ${PartsModelName || UNKNOWN}-${PartsModelNo || UNKNOWN}`;

/** As a list has it: where only half of the model is known, the other says so. */
export const listedPartName = (part: PartsPriceRecord) =>
  fullPartName(part).replace(`${UNKNOWN}-${UNKNOWN}`, '').trim();

type Model = Pick<PartsPriceRecord, 'PartsModelName' | 'PartsModelNo'>;

/** The model in words; empty where the offer leaves it open. */
export const partModel = ({ PartsModelName, PartsModelNo }: Model, between = '-') =>
  [PartsModelName, PartsModelNo].map(known).filter(Boolean).join(between);

export const partMaker = ({ PartsManufacturerName }: PartsPriceRecord) => known(PartsManufacturerName);

/** Written in English in both languages. */
export const warrantyText = (months: number) =>
  months ? `${months} ${months === 1 ? 'Month' : 'Months'} Warranty` : 'No Warranty';

/** The codes by which parts are described, with their names. */
export const partConditions: { value: number; label: TextPair }[] = [
  { value: 1, label: { en: 'New', bn: 'নতুন' } },
  { value: 2, label: { en: 'Recondition', bn: 'রিকন্ডিশন' } },
];
export const partCountries: { value: number; label: TextPair }[] = [
  { value: 1, label: { en: 'Japan', bn: 'জাপান' } },
  { value: 2, label: { en: 'Chinese', bn: 'চায়না' } },
  { value: 3, label: { en: 'Thailand', bn: 'থাইল্যান্ড' } },
  { value: 4, label: { en: 'Bangladesh', bn: 'বাংলাদেশ' } },
];
export const partGrades: { value: number; label: TextPair }[] = [
  { value: 1, label: { en: 'Grade 1', bn: 'গ্রেড ১' } },
  { value: 2, label: { en: 'Grade 2', bn: 'গ্রেড ২' } },
  { value: 3, label: { en: 'Grade 3', bn: 'গ্রেড ৩' } },
];

/** A part as its garage saves it; numbers go as they were typed. */
export interface PartsSaveRequest {
  /** Null for a new one, 0 for a copy of what somebody else has. */
  Id: number | null;
  PartsPriceId: number | null;
  PartsId: number | null;
  PartsName: string;
  PartsModelId: number | null;
  PartsModelName: string;
  PartsModelNo: string;
  PartsManufacturerId: number | null;
  PartsManufacturerName: string;
  PackageSizeInUnit: string;
  PartsUnitTypeId: number;
  WarrentyInMonth: string;
  ServiceProviderId: number | null;
  SupplierPrice: string;
  StockCount: string;
  PartsManufacturingCountryId: number | null;
  Grade: number | null;
  IsReConditioned: boolean;
  ImageURLs: string[];
  Tags: string[];
  IsForOthers: boolean;
  IsDeliveryAvailable: boolean | null;
  IsDeliveredInDhaka: boolean;
  DeliveryChargeInDhaka: string | null;
  IsDeliveredOutSideDhaka: boolean;
  DeliveryChargeOutSideDhaka: string | null;
  /** That of the record over which it was written. */
  Version?: string;
}
