/*
 * Sums up a fuel order and offers a way back to the fuel and the amount. Everything comes in ready
 * as text; a pencil only reports through onEdit which answer is to change, and the parent does the
 * rest. The places follow as a timeline, where the first entry gets the map marker and later ones
 * a check mark.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_BLACK, COLOR_GRAY_100, COLOR_GRAY_400, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';

interface Props {
  fuel: string;
  amount: string;
  /** Where, and at which stations. */
  places: string[];
  /**
   * VerifiedFuel passes its goTo here, so these two names have to match the keys of its steps.
   */
  onEdit: (what: 'fuel' | 'amount') => void;
}

/** The order before it is sent. */
export function RefuelReview({ fuel, amount, places, onEdit }: Props) {
  const { t } = useTexts();
  return (
    <>
      <Heading>{t({ en: 'Review', bn: 'রিভিউ' })}</Heading>
      <FuelReviewRow label={t({ en: 'Fuel Type', bn: 'ফুয়েল এর ধরণ' })} value={fuel} onEdit={() => onEdit('fuel')} />
      <DashedDivider />
      <FuelReviewRow
        label={t({ en: 'Amount in BDT', bn: 'ফুয়েল এর পরিমাণ (টাকায়)' })}
        value={amount}
        onEdit={() => onEdit('amount')}
      />
      <DashedDivider />
      <ReviewTimeline data={places} />
    </>
  );
}

/**
 * The value is shown in capitals, which leaves the digits of an amount as they are. The button's
 * label repeats the row's label, so that the two pencils can be told apart.
 */
function FuelReviewRow({ label, value, onEdit }: { label: string; value: string; onEdit: () => void }) {
  const { t } = useTexts();
  return (
    <View style={sharedStyles.flexRowSpaced}>
      <View>
        <Text style={sharedStyles.subText}>{label}</Text>
        <Text style={sharedStyles.largeBoldText}>{value.toUpperCase()}</Text>
      </View>
      <IconButton
        icon="pencil"
        label={`${t({ en: 'Change', bn: 'পরিবর্তন করুন' })}: ${label}`}
        disc={COLOR_GRAY_100}
        onPress={onEdit}
      />
    </View>
  );
}

const DashedDivider = () => <View style={styles.dashes} />;

/** Places one below the other, joined by a line; the first is the one that holds the others. */
const ReviewTimeline = ({ data }: { data: string[] }) => (
  <View style={{ paddingLeft: MARK / 2 }}>
    {data.map((title, index) => (
      <View key={`${title}-${index}`} style={[styles.place, index < data.length - 1 && styles.joined]}>
        <View style={styles.mark}>
          <Icon name={index ? 'check' : 'map-marker'} size={16} color={index ? COLOR_PRIMARY : COLOR_BLACK} />
        </View>
        <Text style={sharedStyles.defaultBoldText}>{title}</Text>
      </View>
    ))}
  </View>
);

/**
 * Half of it, 12.5, is both the padding of the list and how far a mark hangs out to the left,
 * which centres the mark on the line. The styles below read it while the module loads, so it has
 * to be declared before them.
 */
const MARK = 25;

/**
 * Each place has a left border, transparent unless joined, so that the last title stands in line
 * with the others. Of three places the first two get the grey line. The white ground of a mark
 * covers the line behind it, and joined has to follow place in the style array to win.
 */
const styles = StyleSheet.create({
  dashes: { height: 1, borderWidth: 1, borderStyle: 'dashed', borderColor: COLOR_GRAY_400 },
  place: { minHeight: 44, paddingLeft: 20, borderLeftWidth: 1, borderLeftColor: 'transparent' },
  joined: { borderLeftColor: COLOR_GRAY_400 },
  mark: {
    position: 'absolute',
    left: -MARK / 2,
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR_GRAY_400,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_WHITE,
  },
});
