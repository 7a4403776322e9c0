import type { PartsPriceRecord } from '#/records/stock';
import { stockOf } from '../sample/stock';

export interface StockWorld {
  /** What garages and suppliers offer. */
  stock: PartsPriceRecord[];
}

export const stockWorld = (): StockWorld => ({ stock: stockOf() });
