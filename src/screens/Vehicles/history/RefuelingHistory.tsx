/*
 * Shows the refuellings of a vehicle, by giving Timeline the fuellingHistory flag and a header of
 * its own. Each entry adds its fuel type in capitals and, if there is one, its fee; a fee of 0 is
 * left out, and a missing fuel type leaves no text.
 */
import { StyleSheet, View } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { plainTaka } from '#/i18n/numbers';
import { useParams } from '#/navigation';
import { vehicleName } from '#/records/vehicles';
import { Timeline } from './Timeline';

/** When and what a vehicle was refuelled with. */
export default function RefuelingHistory() {
  // The vehicle is shown as the route brought it, with no read to complete it.
  const { vehicle } = useParams('refuelingHistory');
  return (
    <Timeline
      vehicle={vehicle}
      fuellingHistory
      header={
        <View style={styles.header}>
          <VehiclePicture vehicle={vehicle} style={styles.photo} />
          <Heading style={sharedStyles.centeredText}>{vehicleName(vehicle)}</Heading>
        </View>
      }
    >
      {({ FuelType, CustomerFee }) => (
        <Text>
          {FuelType?.toUpperCase()}
          {!!CustomerFee && `  ${plainTaka(CustomerFee)}`}
        </Text>
      )}
    </Timeline>
  );
}

const styles = StyleSheet.create({
  header: { gap: CONTENT_SPACING },
  photo: { width: '100%', height: 200, borderRadius: RADIUS.card },
});
