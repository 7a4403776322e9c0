/*
 * Offers staff three ways on from a vehicle: ordering a service, changing its data and writing a
 * health check report. Nothing is drawn until the vehicle has a VehicleType, so the screens behind
 * the shortcuts get a record that was read.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/basics/Icon';
import { Shortcut } from '#/components/basics/Shortcut';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { KnownVehicle, MaintenanceHistoryParams } from '#/navigation/params/vehicles';
import { nationalPhone } from '#/records/phone';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';

/** Whoever comes from a message knows only its id until the vehicle is read. */
const isRead = (vehicle: KnownVehicle): vehicle is VehicleRecord => !!vehicle.VehicleType;

/** What staff can do for a vehicle. */
export function StaffSteps({ vehicle, customerPhone, undetectedItem }: MaintenanceHistoryParams) {
  // Has to stay above the early return, as hooks must run in the same order on each render.
  const { t } = useTexts();
  if (!isRead(vehicle)) return null;

  const isBike = vehicle.VehicleType === vehicleTypes.bike;
  // The phone given by the route goes before the one on the record, and || lets an empty text fall
  // through as well.
  const owner = nationalPhone(customerPhone || vehicle.CustomerPhone || '');
  // The order gets a copy of the vehicle with the owner's phone put in, so the record itself stays
  // unchanged. The update form below gets the phone separately.
  const order = () =>
    navigate('search', {
      id: serviceIds[isBike ? 'allForBikes' : 'allForCars'],
      vehicle: { ...vehicle, CustomerPhone: owner },
    });
  const update = () => navigate('VehicleForms', { vehicle, customerPhone: owner, undetectedItem });
  return (
    <View style={styles.steps}>
      <Shortcut picture={<Icon name="plus" />} text={t('dynamic_form:order')} onPress={order} />
      <Shortcut picture={<Icon name="square-edit-outline" />} text={t('vehicle:update_btn')} onPress={update} />
      <Shortcut
        picture={<Icon name="note-text-outline" />}
        text={t('vehicle:health_check_report')}
        onPress={() => navigate('HealthCheckReport', { vehicle })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: CONTENT_SPACING },
});
