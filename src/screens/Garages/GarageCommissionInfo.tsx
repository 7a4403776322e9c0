/*
 * Renders two cards that tell garage staff how commission and warranty cost are divided,
 * separately for orders from either side. The figures come from the session's user info and say
 * what is taken from the garage; share turns them into texts in both languages, and Box draws the
 * rows that have one. Nothing is fetched here.
 */
import { View } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts, type TextPair } from '#/i18n/texts';
import { useAuth } from '#/state/session';

const byTorvana = { en: 'Torvana’s order', bn: 'তোরভানা এর অর্ডার' };
const byGarage = { en: 'Garage’s order', bn: 'গ্যারেজ এর অর্ডার' };

/**
 * A false text means that the figure is unknown, and Box then leaves out the whole row, label
 * included.
 */
type Row = [label: TextPair, text: TextPair | false];

/** A share of a hundred, written in either language; a figure that nobody knows has no row. */
const share = (taken: number | null | undefined, text: (left: string, taken: string) => TextPair): TextPair | false => {
  // The loose comparison catches both null and undefined but lets 0 through, since taking nothing
  // is a known figure.
  if (taken == null) return false;
  // The record holds what is taken, while the texts lead with what is left: 15 taken gives "85"
  // and "15".
  const [left, gone] = [String(100 - taken), String(taken)];
  // The text is built twice, once with Latin and once with Bengali digits, and one language is
  // kept from each result.
  return { en: text(left, gone).en, bn: text(BengaliDigits(left), BengaliDigits(gone)).bn };
};
/**
 * Uses the first argument alone; share passes the taken part too, which borne needs.
 */
const ofPrice = (left: string) => ({ en: `${left}% of total price`, bn: `মোট মূল্যের ${left}%` });
const ofProfit = (left: string) => ({ en: `${left}% of total profit`, bn: `লাভের ${left}%` });
const borne = (left: string, taken: string) => ({
  en: `Garage ${left}%   Torvana ${taken}%`,
  bn: `গ্যারেজ ${left}%   তোরভানা ${taken}%`,
});

/** How the user's garage and Torvana share what an order brings, and what a warranty costs. */
export function GarageCommissionInfo() {
  // May be undefined, in which case the commission rows disappear. The warranty rows for the
  // garage's own orders fall back to 0 instead and then show 100% for the garage.
  const info = useAuth(({ userInfo }) => userInfo?.ServiceProviderAdditionalInformation);
  const service = { en: 'Service commission', bn: 'সার্ভিস কমিশন' };
  const parts = { en: 'Parts commission', bn: 'পার্টস কমিশন' };
  const first = { en: 'First one month:', bn: 'প্রথম ১ মাস:' };
  const next = { en: 'Next 11 months:', bn: 'পরবর্তী ১১ মাস:' };
  return (
    <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
      <Box
        title={{ en: 'Commission info', bn: 'কমিশনের তথ্য' }}
        torvana={[
          [service, share(info?.ServicePriceCommission, ofPrice)],
          [parts, share(info?.PartsPriceCommission, ofProfit)],
        ]}
        garage={[
          [service, share(info?.SPInitiatedCommissionPercent, ofPrice)],
          [parts, share(info?.SPInitiatedPartsPriceCommission, ofProfit)],
        ]}
      />
      <Box
        title={{ en: 'Warranty info', bn: 'ওয়ারেন্টির তথ্য' }}
        torvana={[
          [first, share(info?.FirstMonthTorvanaWarrantyLiability, borne)],
          [next, share(info?.NextElevenMonthsTorvanaWarrantyLiability, borne)],
        ]}
        garage={[
          [first, share(info?.SPInitiatedFirstMonthTorvanaWarrantyLiability ?? 0, borne)],
          [next, share(info?.SPInitiatedNextElevenMonthsTorvanaWarrantyLiability ?? 0, borne)],
        ]}
      />
    </View>
  );
}

function Box({ title, torvana, garage }: { title: TextPair; torvana: Row[]; garage: Row[] }) {
  const { t } = useTexts();
  // The English label serves as the key, so labels must differ within one list of rows.
  const part = (heading: TextPair, rows: Row[]) => (
    <View style={{ gap: 4 }}>
      <Text style={[sharedStyles.defaultSemiBoldText, sharedStyles.subText]}>{t(heading)}</Text>
      {rows.map(
        ([label, text]) =>
          text && (
            <View key={label.en} style={[sharedStyles.flexRowSpaced, { gap: CONTENT_SPACING }]}>
              <Text style={sharedStyles.flex}>{t(label)}</Text>
              <Text style={sharedStyles.defaultSemiBoldText}>{t(text)}</Text>
            </View>
          ),
      )}
    </View>
  );
  return (
    <View style={[sharedStyles.card, { padding: CONTENT_SPACING, gap: CONTENT_SPACING }]}>
      <Heading style={sharedStyles.mediumBoldText}>{t(title)}</Heading>
      {part(byTorvana, torvana)}
      {part(byGarage, garage)}
    </View>
  );
}
