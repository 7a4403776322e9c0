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
  /** Of the whole card. */
  isFinal?: boolean;
}

export function PriceBox({ split, isShared, label, isFinal }: Props) {
  const { t } = useTexts();
  const { customerPrice, supplierPrice, torvanaPrice, garagePrice } = split;
  useAnnounced(isFinal && `${label}: ${taka(customerPrice)}`);
  const shares = [
    { label: t('jobCard:supplierPrice'), amount: supplierPrice || null },
    { label: t('jobCard:torvanaCommission'), amount: torvanaPrice },
    { label: t('jobCard:workshopCommission'), amount: garagePrice },
  ];
  return (
    <Bill
      write={taka}
      lines={[
        ...(isShared ? shares : []),
        { label: isShared ? t('jobCard:customerPrice') : label, amount: customerPrice, is: isFinal ? 'total' : 'sum' },
      ]}
    />
  );
}
