/** Parts that wear out with the engine, under the names that the wire uses. */

/** What each part is asked for by, and what its choices are called in an order. */
export const wornParts = {
  oil: { partsId: 1, name: 'Engine Oil' },
  plugs: { partsId: 2, name: 'Spark Plug' },
  flushing: { partsId: 3, name: 'Engine Flushing Oil' },
  airFilter: { partsId: 4, name: 'Air Filter' },
  oilFilter: { partsId: 5, name: 'Oil Filter' },
} as const;

export type WornPart = keyof typeof wornParts;

/** A brand, or the unit that a part is counted in. */
export interface NamedPart {
  Id: number;
  Name: string;
}

export interface PartModel {
  Id: number;
  ModelName?: string | null;
  ModelNo?: string | null;
}

/** The garage chooses the model. */
export const NOT_SURE: PartModel = { Id: 0, ModelName: 'Not sure, use appropriate' };

/** A model in words. */
export const modelName = ({ ModelName, ModelNo }: PartModel, between = ' ') =>
  [ModelName, ModelNo].filter(Boolean).join(between);

export interface PartPriceQuestion {
  partsId: number;
  partsModelId?: number;
  partsManufacturerId?: number | null;
  partsUnitTypeId?: number | null;
  /** How much of it, in its unit. */
  packageSizeInUnit?: number | null;
}

/** A part's name without what its catalogue leaves open. */
export const partTitle = (name: string) =>
  ['Unspecified-', 'Unspecified', '-Unspecified', 'N/A'].reduce((title, none) => title.replace(none, ''), name).trim();
