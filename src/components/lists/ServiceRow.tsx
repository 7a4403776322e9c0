/*
 * Draws one touchable row of a service list and works out its price marks. A parent row shows how
 * many services it holds and a chevron; any other row goes through Marks, which asks orderPrice
 * for the cost, hands it to PriceLabel and adds chips for cashback, EMI, points and warranty. The
 * roadside service takes a detour through RoadsideMarks, which supplies price parts before the
 * same Marks draws it.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useRoadside } from '#/api/services';
import { Chevron } from '#/components/basics/Chevron';
import { Chip } from '#/components/basics/Chip';
import { COLOR_YELLOW } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { BengaliDigits, taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { driverPoints, hasEmi, orderPrice, type PriceParts } from '#/records/prices';
import { serviceIds, serviceName, traitsOf, type ServiceRecord } from '#/records/services';
import { useAuth, useSettings } from '#/state/session';
import { PriceLabel } from './PriceLabel';

interface Props {
  service: ServiceRecord;
  /** It leads to the services below it. */
  isParent?: boolean;
  /** What it costs in the garage whose services these are, if that has set a price. */
  garagePrice?: number | null;
  onPress: () => void;
}

/** A service in a list: what it costs, and what comes with it. */
export function ServiceRow({ service, isParent, garagePrice, onPress }: Props) {
  const { t } = useTexts();
  // Picked as a component, not by a condition inside Marks, so that useRoadside runs only for the
  // roadside row while each component keeps its hooks in a fixed order. If isParent is set the
  // choice goes unused.
  const Price = service.Id === serviceIds.roadSideHelp ? RoadsideMarks : Marks;
  return (
    <Touchable onPress={onPress} style={[sharedStyles.card, styles.row]}>
      <Image source={{ uri: service.IconUrl }} style={styles.icon} />
      <View style={[sharedStyles.flex, { gap: 4 }]}>
        <Text style={sharedStyles.mediumBoldText}>{t(serviceName(service))}</Text>
        {isParent ? <Count of={service.ChildCount ?? 0} /> : <Price service={service} garagePrice={garagePrice} />}
      </View>
      {isParent && <Chevron />}
    </Touchable>
  );
}

const Count = ({ of: count }: { of: number }) => <Text style={sharedStyles.subText}>{count} Services Available</Text>;

interface MarksProps extends Pick<Props, 'service' | 'garagePrice'> {
  parts?: PriceParts;
}

/** Until somebody wants it, help comes from nearby. */
function RoadsideMarks(props: MarksProps) {
  // As long as there is no roadside answer both figures are 0, so orderPrice gets { roadside: {
  // hour: 0, kilometres: 0 } } rather than no parts at all.
  const { hour = 0, kilometres = 0 } = useRoadside(serviceIds.roadSideHelp, false).roadside ?? {};
  return <Marks {...props} parts={{ roadside: { hour, kilometres } }} />;
}

function Marks({ service, garagePrice, parts }: MarksProps) {
  const { t } = useTexts();
  const settings = useSettings();
  // Points, like the EMI chip below, go by OriginalPrice and not by cost, so a garage's own price
  // changes neither.
  const points = useAuth(({ userInfo }) => driverPoints(service.OriginalPrice, userInfo));
  // May be null, hence cost?.credit below; a credit of 0 shows no chip either.
  const cost = orderPrice(service, parts, { garagePrice }, settings);
  return (
    <View style={styles.marks}>
      <PriceLabel service={service} cost={cost} />
      {!!cost?.credit && <CashbackChip amount={cost.credit} />}
      {hasEmi(service.OriginalPrice) && <Chip text="EMI available" />}
      {points > 0 && (
        <Chip color={COLOR_YELLOW} text={t({ en: `${points} Points`, bn: `${BengaliDigits(points)} পয়েন্ট` })} />
      )}
      {traitsOf(service.Id).hasWarranty && (
        <Chip color={COLOR_YELLOW} text={t({ en: '1 year warranty', bn: '১ বছরের ওয়ারেন্টি' })} />
      )}
    </View>
  );
}

/** What a price brings back as credit. */
export function CashbackChip({ amount }: { amount: number }) {
  const { t } = useTexts();
  return <Chip text={t({ en: `${taka(amount, 'BDT ')} Cashback`, bn: `${taka(amount)} ক্যাশব্যাক` })} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, padding: CONTENT_SPACING, minHeight: 60 },
  icon: { width: 40, height: 40, resizeMode: 'contain' },
  marks: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
});
