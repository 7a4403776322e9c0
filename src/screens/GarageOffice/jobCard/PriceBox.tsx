import { Bill } from '#/components/lists/Bill';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { JobCardPriceSplit } from '#/records/jobCards';
import { useAnnounced } from '#/state/announce';

interface Props {
  split: JobCardPriceSplit;
  /** The garage and the office see who gets what of it. */
  isShared: boolean;
  /** What the sum is called for everybody else. */
  label: string;
  /** Of the whole card: what its customer pays, and what Torvana does because he waits. */
  shares?: { price: number; cashback: number };
}

export function PriceBox({ split, isShared, label, shares }: Props) {
  const { t } = useTexts();
  const { customerPrice, supplierPrice, torvanaPrice, garagePrice } = split;
  const cashback = shares?.cashback;
  const pays = t(isShared ? { en: 'Customer pays', bn: 'কাস্টমার দেবেন' } : 'order_service:pay');
  useAnnounced(shares && `${label}: ${taka(customerPrice)}`);
  const parts = [
    { label: t('jobCard:supplierPrice'), amount: supplierPrice || null },
    { label: t('jobCard:torvanaCommission'), amount: torvanaPrice },
    { label: t('jobCard:workshopCommission'), amount: garagePrice },
  ];
  return (
    <Bill
      write={taka}
      lines={[
        ...(isShared ? parts : []),
        {
          label: isShared ? t('jobCard:customerPrice') : label,
          amount: customerPrice,
          is: shares && !cashback ? 'grand total' : 'sum',
        },
        ...(cashback
          ? [
              { label: t('orders:torvanaPays'), amount: cashback },
              { label: pays, amount: shares.price, is: 'grand total' as const },
            ]
          : []),
      ]}
    />
  );
}
