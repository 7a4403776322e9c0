/*
 * Lists warranty, condition, country and grade of a bid, with a dash for a missing warranty and
 * with codeName turning the three codes into texts that t translates.
 */
import { Facts } from '#/components/lists/Facts';
import { useTexts } from '#/i18n/texts';
import { codeName, type PartsBid } from '#/records/bidding';

/** What kind of part a supplier offers. */
export function BidFacts({ bid }: { bid: PartsBid }) {
  const { t } = useTexts();
  return (
    <Facts
      facts={{
        [t('garage:warranty_month')]: bid.Warranty ?? '-',
        [t('garage:condition')]: t(codeName('condition', bid.Condition)),
        [t('garage:manufacturing_country')]: t(codeName('country', bid.Country)),
        [t('garage:grade')]: t(codeName('grade', bid.Grade)),
      }}
    />
  );
}
