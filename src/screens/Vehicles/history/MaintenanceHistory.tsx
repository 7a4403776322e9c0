import { StyleSheet, View } from 'react-native';
import { useRead, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { dial } from '#/device/dialler';
import { plainTaka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { KnownVehicle } from '#/navigation/params/vehicles';
import { nationalPhone } from '#/records/phone';
import { isTechnician, worksForGarage } from '#/records/roles';
import {
  vehicleFormFields,
  vehicleName,
  vehicleTypes,
  type TrafficActivityRecord,
  type VehicleRecord,
} from '#/records/vehicles';
import { dueText } from '#/screens/Vehicles/list/dueText';
import { Shortcut } from '#/screens/Vehicles/list/Shortcut';
import { useAuth, useUserIs } from '#/state/session';
import { idOf, Timeline } from './Timeline';

/** A vehicle's services, and for staff what they can do for it. */
export default function MaintenanceHistory() {
  const params = useParams('maintenanceHistory');
  const vehicleid = idOf(params.vehicle);
  const { data } = useRead(
    ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE,
    { vehicleid: vehicleid ?? 0 },
    { when: !!vehicleid },
  );
  const showsFees = !useUserIs(worksForGarage);
  return (
    <Timeline vehicle={params.vehicle} header={<Header record={data?.Vehicle ?? undefined} />}>
      {({ CustomerFee }) =>
        showsFees && !!CustomerFee && <Text style={sharedStyles.defaultBoldText}>{plainTaka(CustomerFee)}</Text>
      }
    </Timeline>
  );
}

function Header({ record }: { record: VehicleRecord | undefined }) {
  const { vehicle: known, details, undetectedItem } = useParams('maintenanceHistory');
  const vehicle = record ?? known;
  const { isBn } = useTexts();
  const forTechnician = useUserIs(isTechnician);
  const due = dueText(vehicle, isBn);
  const plate = vehicle.Registration || undetectedItem?.license_plate_number;
  return (
    <View style={styles.header}>
      {forTechnician ? (
        <View style={sharedStyles.flexRowCentered}>
          <VehiclePicture vehicle={vehicle} style={styles.smallPhoto} />
          {vehicle.VehicleType !== vehicleTypes.bike && <Contacts vehicle={vehicle} />}
        </View>
      ) : (
        <VehiclePicture vehicle={vehicle} style={styles.photo} />
      )}
      <View>
        <Text role="heading" style={[sharedStyles.largeBoldText, sharedStyles.centeredText]}>
          {vehicleName(vehicle)}
        </Text>
        {!!plate && <Text style={sharedStyles.centeredText}>{plate}</Text>}
        {due && <Text style={[sharedStyles.subText, sharedStyles.centeredText]}>{due}</Text>}
      </View>
      {undetectedItem && <SelectButton vehicle={vehicle} passage={undetectedItem} />}
      {details && <StaffSteps vehicle={record ?? (isWhole(known) ? known : undefined)} />}
    </View>
  );
}

/** The form saves all its fields: with a vehicle of which less is known, it would empty the others. */
const isWhole = (vehicle: KnownVehicle): vehicle is VehicleRecord =>
  vehicleFormFields.every((field) => field in vehicle);

function Contacts({ vehicle }: { vehicle: KnownVehicle }) {
  const { t } = useTexts();
  const { CustomerPhone } = vehicle;
  return (
    <>
      <IconButton
        icon="heart-pulse"
        label={t('health_profile:title')}
        onPress={() => navigate('HealthProfile', { id: idOf(vehicle) })}
        style={styles.contact}
      />
      <IconButton
        icon="phone"
        label={t('alert:call')}
        disabled={!CustomerPhone}
        onPress={() => CustomerPhone && dial(CustomerPhone)}
        style={styles.contact}
      />
    </>
  );
}

/** Says that the vehicle seen at the gate was this one. */
function SelectButton({ vehicle, passage }: { vehicle: KnownVehicle; passage: TrafficActivityRecord }) {
  const { t } = useTexts();
  const phone = useAuth(({ userInfo }) => userInfo?.Phone ?? '');
  const link = useSend(ApiEndpoints.SAVE_TRAFFIC_ACTIVITY, [ApiEndpoints.GET_MANY_TRAFFIC_ACTIVITY]);
  const text = link.isSuccess ? { en: 'Selected', bn: 'সিলেক্ট করা হয়েছে' } : 'orders:select';
  return (
    <View style={sharedStyles.flexRow}>
      <PositiveButton
        icon="check"
        text={t(text)}
        isLoading={link.isPending}
        disabled={link.isSuccess}
        onPress={() => link.mutate({ ...passage, phone, VehicleId: Number(idOf(vehicle)) })}
      />
    </View>
  );
}

function StaffSteps({ vehicle }: { vehicle: VehicleRecord | undefined }) {
  const { customerPhone, undetectedItem = null } = useParams('maintenanceHistory');
  const { t } = useTexts();
  if (!vehicle) return null;

  const isBike = vehicle.VehicleType === vehicleTypes.bike;
  const update = () =>
    navigate('VehicleForms', {
      vehicle: { ...vehicle, Registration: vehicle.Registration || (undetectedItem?.license_plate_number ?? null) },
      customerPhone: nationalPhone(customerPhone || vehicle.CustomerPhone || ''),
      undetectedItem,
    });
  return (
    <View style={styles.steps}>
      <Shortcut
        picture={<Icon name="plus" />}
        text={t('dynamic_form:order')}
        onPress={() => navigate('search', { id: isBike ? 73 : 72, vehicle })}
      />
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
  header: { gap: CONTENT_SPACING },
  photo: { width: '100%', height: 200, borderRadius: RADIUS.card },
  smallPhoto: { width: '50%', height: 100, borderRadius: RADIUS.card },
  contact: { marginLeft: CONTENT_SPACING, borderRadius: RADIUS.round, backgroundColor: COLOR_GRAY_100 },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: CONTENT_SPACING },
});
