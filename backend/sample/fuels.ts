import type { FuelPriceItem } from '#/records/fuel';
import { rowsOf } from './table';

/** What the wire calls it, its English and Bengali names, taka a unit, and the unit. */
const table = `
octane | Octane | অকটেন | 125 | Litre | লিটার
petrol | Petrol | পেট্রোল | 121 | Litre | লিটার
diesel | Diesel | ডিজেল | 105 | Litre | লিটার
cng | CNG | সি এন জি | 43 | m³ | ঘনমিটার
lpg | LPG | এল পি জি | 63 | Litre | লিটার
`;

export const fuels: FuelPriceItem[] = rowsOf(table).map(([Value, Label, BnLabel, price, UnitName, unit]) => ({
  Value: Value!,
  Label: Label!,
  BnLabel: BnLabel!,
  Description: `৳${price} / ${UnitName}`,
  BnDescription: `৳${price} / ${unit}`,
  PricePerUnit: Number(price),
  UnitName: UnitName!,
}));
