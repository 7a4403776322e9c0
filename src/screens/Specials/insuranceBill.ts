import type { BillLine } from '#/components/lists/Bill';
import type { InsurancePremium } from '#/records/specials';

/** The premium as the insurer writes it, in English in both languages. */
export const insuranceBill = (premium: InsurancePremium): BillLine[] => [
  { label: 'ACT Liablities', amount: premium.ActLiabilities },
  { label: `+ 1 Passenger @ ${premium.FeePerPassenger}`, amount: premium.TotalFeeForPassenger },
  { label: '+ 1 Driver', amount: premium.FeeForDriver },
  { label: 'Net Premium', amount: premium.NetPremium, is: 'sum' },
  { label: `+ ${premium.VatPercantage}% Vat`, amount: premium.TotalVatAmount },
  { label: 'Total Premium', amount: premium.TotalPremium, is: 'sum' },
  { label: '+ Service Delivery Cost', amount: premium.ServiceDeliveryCost },
  { label: '+ Torvana Service Charge', amount: premium.TorvanaServiceCharge },
  { label: 'Grand Total', amount: premium.GrandTotal, is: 'total' },
];
