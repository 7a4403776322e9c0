/*
 * Lists the parts in stock by number, each with its unit, its brands and its priced models. A
 * model points to its brand by Id, and a part without models has a usual price instead.
 */
import type { NamedPart, PartModel } from '#/records/parts';

/**
 * The brand of a model has to be the Id of one of the brands in the same entry. Part 3 has neither
 * brands nor models, so its 400 per liter stands in usual; the others have 0 there and a price on
 * each model.
 */
interface StockedPart {
  unit: NamedPart;
  brands: NamedPart[];
  /** Each with its brand, and what one unit of it costs in taka. */
  models: (PartModel & { brand: number; price: number })[];
  /** What a unit costs without a model; 0 where the price follows later. */
  usual: number;
}

const liter = { Id: 1, Name: 'Liter' };
const piece = { Id: 2, Name: 'Piece' };
/**
 * The models repeat these Ids as plain numbers, such as brand: 11 for NGK, so a changed Id must be
 * changed there too.
 */
const ngk = { Id: 11, Name: 'NGK' };
const denso = { Id: 12, Name: 'Denso' };
const genuine = { Id: 24, Name: 'Genuine' };
const bosch = { Id: 25, Name: 'Bosch' };

/** By the number of the part. */
export const stockedParts: Record<number, StockedPart> = {
  1: {
    unit: liter,
    brands: [
      { Id: 1, Name: 'Mobil' },
      { Id: 2, Name: 'Castrol' },
    ],
    models: [
      { Id: 3, brand: 1, ModelName: 'Conventional', ModelNo: 'Super 1000 20w-50', price: 550 },
      { Id: 4, brand: 1, ModelName: 'Synthetic', ModelNo: 'Super 3000 5w-30', price: 1100 },
      { Id: 5, brand: 2, ModelName: 'Conventional', ModelNo: 'GTX 20w-50', price: 600 },
    ],
    usual: 0,
  },
  2: {
    unit: piece,
    brands: [ngk, denso],
    models: [
      { Id: 61, brand: 11, ModelName: 'Iridium', ModelNo: 'BKR6EIX', price: 900 },
      { Id: 62, brand: 12, ModelName: 'Nickel', ModelNo: 'K20HR', price: 350 },
    ],
    usual: 0,
  },
  3: { unit: liter, brands: [], models: [], usual: 400 },
  4: {
    unit: piece,
    brands: [genuine, bosch],
    models: [
      { Id: 93, brand: 24, ModelName: 'Standard', ModelNo: '17801-21050', price: 800 },
      { Id: 95, brand: 25, ModelName: 'Carbon', ModelNo: 'S0123', price: 1200 },
    ],
    usual: 0,
  },
  5: {
    unit: piece,
    brands: [genuine, bosch],
    models: [
      { Id: 94, brand: 24, ModelName: 'Standard', ModelNo: '90915-YZZE1', price: 450 },
      { Id: 96, brand: 25, ModelName: 'Premium', ModelNo: 'P3318', price: 700 },
    ],
    usual: 0,
  },
};
