interface Coupon {
  code: string;
  /** Of the price, in percent, up to so many taka. */
  percent: number;
  limit: number;
  /** The group of services that it is for; without one it is for all. */
  parent?: number;
}

export const coupons: Coupon[] = [
  { code: 'TORVANA10', percent: 10, limit: 150 },
  { code: 'CLEAN20', percent: 20, limit: 500, parent: 80 },
];
