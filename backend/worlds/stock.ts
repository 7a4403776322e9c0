import type { PartsPriceRecord } from '#/records/stock';
import { stockOf } from '../sample/stock';

export interface StockWorld {
  /** What garages and suppliers offer. */
  stock: PartsPriceRecord[];
  /** What they no longer offer. It still stands on job cards. */
  formerStock: PartsPriceRecord[];
}

export const stockWorld = (): StockWorld => ({ stock: stockOf(), formerStock: [] });
