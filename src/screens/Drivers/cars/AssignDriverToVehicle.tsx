/*
 * Shows one vehicle with its picture, shortcuts to its maintenance and refuelling histories and,
 * unless it is a bike, the field for its driver. The vehicle arrives as a navigation parameter,
 * but the record with the same id in the vehicle list takes its place as soon as it is there. The
 * page keeps no state: DriverField sends a new driver itself, and the result shows through the
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { useDrivers } from '#/api/drivers';
import { useVehicles } from '#/api/vehicles';
import { NeutralButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { Shortcut } from '#/components/basics/Shortcut';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { Footer } from '#/components/page/Footer';
import { Scroller } from '#/components/page/Scroller';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate, useParams } from '#/navigation';
import { vehicleName, vehicleTypes } from '#/records/vehicles';
import { DriverField } from './DriverField';

/** A vehicle with its histories and its driver. */
export default function AssignDriverToVehicle() {
  const { t } = useTexts();
  const { vehicle: opened } = useParams('AssignDriverToVehicle');
  const { vehicles } = useVehicles();
  // The parameter stays as it was when the page was opened, so with it alone a newly assigned
  // driver would not appear. It still serves while the list is loading or doesn't hold the
  // vehicle, which means there is always one to draw.
  const vehicle = vehicles?.find(({ Id }) => Id === opened.Id) ?? opened;
  // Bikes have no driver. This decides both how the drivers are read and whether their field is
  // shown.
  const isDriven = vehicle.VehicleType !== vehicleTypes.bike;
  // Hooks must run in the same order on each render, so this one can't be skipped for a bike; it
  // is only told not to ask for fresh drivers.
  const drivers = useDrivers({ fresh: isDriven });
  return (
    <>
      <Scroller contentContainerStyle={styles.page}>
        <VehiclePicture vehicle={vehicle} style={styles.photo} />
        <Heading style={sharedStyles.centeredText}>{vehicleName(vehicle)}</Heading>
        <View style={styles.shortcuts}>
          <Shortcut
            picture={<Icon name="car-wrench" color={COLOR_PRIMARY} />}
            text={t('vehicle:main_history')}
            onPress={() => navigate('maintenanceHistory', { vehicle, details: false })}
          />
          <Shortcut
            picture={<Icon name="gas-station" color={COLOR_PRIMARY} />}
            text={t('vehicle:ref_history')}
            onPress={() => navigate('refuelingHistory', { vehicle })}
          />
        </View>
        {isDriven && <DriverField vehicle={vehicle} from={drivers} title={t('vehicle:update_driver')} />}
      </Scroller>
      <Footer>
        <NeutralButton showPrevIcon text={t('ui:back')} onPress={goBack} />
      </Footer>
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING },
  photo: { width: '100%', height: 200, borderRadius: RADIUS.card },
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', gap: CONTENT_SPACING },
});
