/*
 * Shows the monthly instalment for a price on a small card, and opens a table with one row for
 * each term. Card and table both get their amounts from `instalment`: the card without a term,
 * which leaves the choice to that function, the table with each entry of `emiTerms`. The range of
 * months on the card is fixed text, so it has to be changed by hand when the terms change.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { emiTerms, instalment } from '#/records/prices';
import { TitledModal } from './TitledModal';

/** Says what a price comes to in monthly instalments; a press shows all terms. */
export function EmiBadge({ price }: { price: number }) {
  const { t } = useTexts();
  // Belongs to this badge alone, so several on one page open separately.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Touchable
        aria-haspopup="dialog"
        onPress={() => setOpen(true)}
        style={[sharedStyles.card, sharedStyles.chosen, styles.badge]}
      >
        <Text style={sharedStyles.defaultBoldText}>{taka(instalment(price), '৳ ')}/month EMI</Text>
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{t({ en: '3-36 Months', bn: '৩-৩৬ মাস' })}</Text>
      </Touchable>
      <TitledModal title={t('service_detail:emiTitle')} visibility={isOpen} onRequestClose={() => setOpen(false)}>
        <EmiTable price={price} />
      </TitledModal>
    </>
  );
}

/** What is paid each month, by the number of months. */
function EmiTable({ price }: { price: number }) {
  const { t } = useTexts();
  return (
    <View>
      <Text style={[sharedStyles.mediumBoldText, sharedStyles.centeredText, styles.heading]}>
        {t('service_detail:emiHint')}
      </Text>
      {emiTerms.map((term, index) => {
        // The key is built from the number of months: a term of 12 needs the text `m12`. A new
        // entry in `emiTerms` therefore needs its own text as well.
        const label = t(`service_detail:m${term.months}`);
        // Splits the leading number off so that it can be bold: "12 months" gives "12" and leaves
        // " months". `\d` matches only the digits 0 to 9; a label that starts with anything else
        // gives an empty `months`, and all of it is shown in normal weight.
        const [months = ''] = label.match(/^\d+/) ?? [];
        // Rows are shaded by position, not by months: the first, third and so on are grey.
        return (
          <Text key={term.months} style={[sharedStyles.mediumText, styles.row, index % 2 === 0 && styles.even]}>
            <Text style={sharedStyles.mediumBoldText}>{months}</Text>
            {label.slice(months.length)}:{' '}
            <Text style={sharedStyles.mediumBoldText}>{taka(instalment(price, term))}</Text> {t('service_detail:month')}
          </Text>
        );
      })}
    </View>
  );
}

/**
 * The heading is white on the primary colour, the shading of `even` comes on top of `row`.
 */
const styles = StyleSheet.create({
  badge: {
    minHeight: 44,
    justifyContent: 'center',
    alignItems: 'center',
    paddingHorizontal: CONTENT_SPACING,
    paddingVertical: CONTENT_SPACING / 2,
  },
  heading: { padding: CONTENT_SPACING, color: COLOR_WHITE, backgroundColor: COLOR_PRIMARY },
  row: { padding: CONTENT_SPACING },
  even: { backgroundColor: COLOR_GRAY_100 },
});
