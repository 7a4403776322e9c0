/*
 * Shows the past services of a vehicle under a header that depends on the user and on how the
 * screen was reached. The route's vehicle gives Timeline its id at once, while a separate read
 * brings the full record for the header. Garage workers get a small picture with contact buttons
 * and see no fees; others get a large picture and the fee of each entry. A passage from the gate
 * adds GateButton, and details adds StaffSteps.
 */
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { dial } from '#/device/dialler';
import { plainTaka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { KnownVehicle, MaintenanceHistoryParams } from '#/navigation/params/vehicles';
import { worksForGarage } from '#/records/roles';
import { vehicleName, vehicleTypes } from '#/records/vehicles';
import { useUserIs } from '#/state/session';
import { dueText } from '../dueText';
import { GateButton } from './GateButton';
import { StaffSteps } from './StaffSteps';
import { idOf, Timeline } from './Timeline';

/** A vehicle's services, and for staff what they can do for it. */
export default function MaintenanceHistory() {
  const params = useParams('maintenanceHistory');
  const vehicleid = idOf(params.vehicle);
  // The route may bring little more than an id. Until this read answers, or if it fails, the
  // header makes do with the route's vehicle; its vehicle prop stands after the spread of params
  // so that the fuller record wins.
  const { data } = useRead(
    ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE,
    { vehicleid: vehicleid ?? 0 },
    { when: !!vehicleid },
  );
  // Asked once up here because a hook can't be called inside the function that draws each entry.
  // There the !! turns a fee of 0 into false; a bare 0 would be rendered, and React Native allows
  // no text outside a Text.
  const showsFees = !useUserIs(worksForGarage);
  return (
    <Timeline vehicle={params.vehicle} header={<Header {...params} vehicle={data?.Vehicle ?? params.vehicle} />}>
      {({ CustomerFee }) =>
        showsFees &&
        !!CustomerFee && (
          <Text style={[sharedStyles.defaultBoldText, sharedStyles.textBrand]}>{plainTaka(CustomerFee)}</Text>
        )
      }
    </Timeline>
  );
}

function Header({ vehicle, details, customerPhone, undetectedItem = null }: MaintenanceHistoryParams) {
  const { isBn } = useTexts();
  const forTechnician = useUserIs(worksForGarage);
  const due = dueText(vehicle, isBn);
  // With || an empty Registration also gives way to the plate read at the gate, and if neither is
  // there the line is left out.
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
        <Heading style={sharedStyles.centeredText}>{vehicleName(vehicle)}</Heading>
        {!!plate && <Text style={sharedStyles.centeredText}>{plate}</Text>}
        {due && <Text style={[sharedStyles.subText, sharedStyles.centeredText]}>{due}</Text>}
      </View>
      {undetectedItem && <GateButton vehicle={vehicle} passage={undetectedItem} />}
      {details && <StaffSteps vehicle={vehicle} customerPhone={customerPhone} undetectedItem={undetectedItem} />}
    </View>
  );
}

/**
 * Returns a fragment, so both buttons become direct children of the row that holds the picture.
 * The call button is disabled without a phone number, and the second check in onPress assures the
 * compiler that dial gets one.
 */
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

/**
 * The small photo takes half the row, which leaves the other half to the contact buttons.
 */
const styles = StyleSheet.create({
  header: { gap: CONTENT_SPACING },
  photo: { width: '100%', height: 200, borderRadius: RADIUS.card },
  smallPhoto: { width: '50%', height: 100, borderRadius: RADIUS.card },
  contact: { marginLeft: CONTENT_SPACING, borderRadius: RADIUS.round, backgroundColor: COLOR_GRAY_100 },
});
