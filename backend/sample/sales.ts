import type { FuelSalesRecord } from '#/records/fuel';
import { HOUR } from './days';
import { fuels } from './fuels';

/** A sale of a station, with what its vehicle is found by. */
export interface FuelSale extends FuelSalesRecord {
  station: number;
  owner: string;
  companyId: number | null;
}

/** Their vehicles refuel on account, by the phone of who answers for them. */
export const companies = [
  { Id: 61, Name: 'গ্রিন ডেলটা লজিস্টিকস', phone: '01552408817' },
  { Id: 62, Name: 'শ্যামলী রেন্ট-এ-কার', phone: null },
];

/** The station keeps 97.5 % of the price, in whole taka. */
export const earningOf = (price: number) => Math.round(price * 0.975);

/** Five weeks of a station that sells every few hours. */
export const sampleSales = (): FuelSale[] =>
  Array.from({ length: 90 }, (_, index) => {
    const company = index % 4 === 1 ? companies[0]! : null;
    const CustomerPrice = 331 + ((index * 172) % 2400) + (index % 2 ? 1 : 0);
    return {
      Id: 7001 + index,
      ServiceRequestId: 4001 + index,
      station: 12,
      owner: company?.phone ?? (index % 3 ? '01819220045' : '01711000001'),
      companyId: company?.Id ?? null,
      CompanyName: company?.Name ?? null,
      UserName: index % 3 ? 'শারমিন সুলতানা' : 'রাকিব হাসান',
      PaymentType: index % 3 === 2 ? 2 : 1,
      FuelType: fuels[index % fuels.length]!.Value,
      CustomerPrice,
      Earning: earningOf(CustomerPrice),
      RequestedDateTime: new Date(Date.now() - (90 - index) * 9 * HOUR).toISOString(),
    };
  });
