/*
 * Turns the fees for a vehicle's yearly papers into the lines of a bill, some of which open into
 * nested parts with a sum of their own. Amounts are passed on as the back end gives them. Only the
 * combined fitness fee is added up here, from the totals of the two years.
 */
import type { BillLine } from '#/components/lists/Bill';
import type { Texts } from '#/i18n/texts';
import type { FitnessHelpFees } from '#/records/specials';

/** A sum of what is due; nothing when nothing is. */
function sumOf(...amounts: (number | null | undefined)[]) {
  // Drops null and undefined but keeps 0, so a fee of nothing differs from an unknown one: (0,
  // null) gives 0, while (null, undefined) gives null. With 2500 and 1000 the sum is 3500, and
  // with 2500 alone it stays 2500.
  const due = amounts.filter((amount) => typeof amount === 'number');
  return due.length ? due.reduce((sum, amount) => sum + amount, 0) : null;
}

/** What the state and Torvana take for a vehicle's yearly papers. */
export function fitnessBill({ TotalFee, Detail }: FitnessHelpFees, t: Texts['t']): BillLine[] {
  // Each of the three details may be missing. Their lines are then still listed, with undefined as
  // the amount, whereas Detail itself has to be there. The totals come from fields of their own
  // and are not checked against the parts, so a changed part does not change its heading.
  const { FitnessFeeDetail: first, SecondYearFitnessFeeDetail: second, TaxTokenDetail: token } = Detail;
  // This label and the next are shared by both years, which are told apart by the heading they
  // stand under.
  const principal = t({ en: 'Fitness Fee Principal', bn: 'ফিটনেস ফি (মূল)' });
  const vat = t({ en: 'Fitness Fee Vat', bn: 'ফিটনেস ফি এর ভ্যাট' });
  return [
    { label: t({ en: 'Income Tax', bn: 'আয়কর' }), amount: Detail.IncomeTax },
    {
      label: t({ en: 'Fitness Fee', bn: 'ফিটনেস ফি' }),
      amount: sumOf(Detail.SecondYearFitnessFee, Detail.TotalFitnessFee),
      parts: {
        lines: [
          {
            label: t({ en: 'First Year Fitness Fee', bn: 'প্রথম বছরের ফিটনেস ফি' }),
            amount: Detail.TotalFitnessFee,
            parts: {
              lines: [
                { label: principal, amount: first?.FitnessFeePrincipal },
                { label: vat, amount: first?.FitnessFeeVat },
                { label: t({ en: 'Fitness Late Fee', bn: 'ফিটনেসের বিলম্ব ফি' }), amount: first?.FitnessLateFee },
                { label: t({ en: 'Inspection Fee', bn: 'ইন্সপেকশন ফি' }), amount: first?.InspectionFee },
                { label: t({ en: 'Label Fee', bn: 'লেবেল ফি' }), amount: first?.LabelFee },
                { label: t({ en: 'Supplimentary Fee', bn: 'সম্পূরক ফি' }), amount: first?.SupplimentaryFee },
              ],
              sum: t({ en: 'First Year Fitness Fee Total', bn: 'প্রথম বছরের মোট ফিটনেস ফি' }),
            },
          },
          {
            label: t({ en: 'Second Year Fitness Fee', bn: 'দ্বিতীয় বছরের ফিটনেস ফি' }),
            amount: Detail.SecondYearFitnessFee,
            parts: {
              lines: [
                { label: principal, amount: second?.FitnessFeePrincipal },
                { label: vat, amount: second?.FitnessFeeVat },
              ],
              sum: t({ en: 'Second Year Fitness Fee Total', bn: 'দ্বিতীয় বছরের মোট ফিটনেস ফি' }),
            },
          },
        ],
        sum: t({ en: 'Fitness Fee Total', bn: 'মোট ফিটনেস ফি' }),
      },
    },
    {
      label: t({ en: 'Tax Token Fee', bn: 'ট্যাক্স টোকেন ফি' }),
      amount: Detail.TotalTaxTokenFee,
      parts: {
        lines: [
          { label: t({ en: 'Tax Token Principal', bn: 'ট্যাক্স টোকেন (মূল)' }), amount: token?.TaxTokenPrincipal },
          { label: t({ en: 'Tax Token Vat', bn: 'ট্যাক্স টোকেনের ভ্যাট' }), amount: token?.TaxTokenVat },
          { label: t({ en: 'Tax Token Label Fee', bn: 'ট্যাক্স টোকেনের লেবেল ফি' }), amount: token?.TaxTokenLabelFee },
          { label: t({ en: 'Tax Token Late Fee', bn: 'ট্যাক্স টোকেনের বিলম্ব ফি' }), amount: token?.TaxTokenLateFee },
        ],
        sum: t({ en: 'Tax Token Fee Total', bn: 'মোট ট্যাক্স টোকেন ফি' }),
      },
    },
    { label: t({ en: 'Torvana Service Charge', bn: 'তোরভানা সার্ভিস চার্জ' }), amount: Detail.TorvanaServiceCharge },
    { label: t({ en: 'Total', bn: 'মোট' }), amount: TotalFee, is: 'total' },
  ];
}
