/*
 * Shows a driver with a button to call him, his trips and the vehicle he is given. OneDriver finds
 * his current record by id and draws the page only when there is one. A choice in VehicleField
 * goes through assign to useGiveVehicle; meanwhile the field shows what was sent, and afterwards
 * what the vehicle list says.
 */
import { StyleSheet, View } from 'react-native';
import { useGiveVehicle } from '#/api/drivers';
import { useVehicles } from '#/api/vehicles';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { DriverPicture } from '#/components/choices/DriverOptions';
import { Footer } from '#/components/page/Footer';
import { openDriverTrips } from '#/components/page/openDriverTrips';
import { Scroller } from '#/components/page/Scroller';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import type { DriverRecord } from '#/records/drivers';
import { OneDriver } from '../OneDriver';
import { drivenBy, tellLink } from './links';
import { VehicleField } from './VehicleField';

/** A driver with his trips and his vehicle. */
export default function AssignVehicleToDriver() {
  // Only the id is used. The other fields of the parameter may have changed since the page was
  // opened.
  const { driver } = useParams('AssignVehicleToDriver');
  return <OneDriver id={driver.Id}>{(known) => <Page driver={known} />}</OneDriver>;
}

/**
 * A component of its own, because its hooks need a driver who exists, and OneDriver can only
 * supply him inside its function.
 */
function Page({ driver }: { driver: DriverRecord }) {
  const { t } = useTexts();
  const { vehicles } = useVehicles();
  const { send, isSending, sent } = useGiveVehicle(driver);
  // Worked out from the vehicle list; null when none of its vehicles is his.
  const driven = drivenBy(driver, vehicles)?.Id ?? null;
  // Null takes his vehicle away. The message follows the choice: vehicle 7 calls tellLink with
  // true, null calls it with false.
  const assign = (vehicleId: number | null) => send({ vehicleId }, () => tellLink(!!vehicleId));

  // The field's value changes its source while sending. If he drives vehicle 3 and 7 is chosen, 7
  // shows at once; refused, the list still says 3 and the field returns to it. A null that was
  // sent shows as no vehicle, not as the former one.
  return (
    <>
      <Scroller contentContainerStyle={{ padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING }}>
        <View style={{ alignItems: 'center', gap: CONTENT_SPACING }}>
          <DriverPicture driver={driver} size={150} />
          <Touchable disabled={!driver.Phone} onPress={() => dial(driver.Phone)} style={styles.call}>
            <Icon name="phone" size={20} color={COLOR_PRIMARY} />
            <Text style={[sharedStyles.largeBoldText, { flexShrink: 1 }]}>
              {[driver.Name, driver.Phone].filter(Boolean).join(' ')}
            </Text>
          </Touchable>
        </View>
        <View style={{ flexDirection: 'row' }}>
          <PositiveButton
            text={`${t('driver:view_trips')} (Pilotra)`}
            showNextIcon
            onPress={() => openDriverTrips(driver)}
          />
        </View>
        <VehicleField value={isSending ? (sent?.vehicleId ?? null) : driven} isLoading={isSending} onChange={assign} />
      </Scroller>
      <Footer>
        <NeutralButton showPrevIcon text={t('ui:back')} onPress={goBack} />
      </Footer>
    </>
  );
}

/**
 * The least height keeps the call button easy to hit, though its icon is only 20 high.
 */
const styles = StyleSheet.create({
  call: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2, minHeight: 48 },
});
