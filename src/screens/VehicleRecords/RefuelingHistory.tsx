/*
 * Shows the refuelling records of the vehicle in the route's params. Timeline gets the vehicle and
 * the fuellingHistory flag, puts the picture and name on top, and calls the child function for the
 * text of a record.
 */
import { StyleSheet, View } from 'react-native';
import { vehicleName } from '#/api/records/vehicles';
import { CONTENT_SPACING, sharedStyles } from '#/components/styles';
import { Text } from '#/components/Text';
import { VehiclePicture } from '#/components/VehiclePicture';
import { useParams } from '#/core/navigation';
import { Timeline } from './Timeline';

/** When and what a vehicle was refuelled with. */
export default function RefuelingHistory() {
  const { vehicle } = useParams('refuelingHistory');
  // A record with the fuel 'octane' and a fee of 500 reads "OCTANE  ৳500". A fee of zero or none
  // leaves the amount out, and a missing fuel leaves just the fee.
  return (
    <Timeline
      vehicle={vehicle}
      fuellingHistory
      header={
        <View style={styles.header}>
          <VehiclePicture vehicle={vehicle} style={styles.photo} />
          <Text role="heading" style={[sharedStyles.largeBoldText, sharedStyles.centeredText]}>
            {vehicleName(vehicle)}
          </Text>
        </View>
      }
    >
      {({ FuelType, CustomerFee }) => (
        <Text>
          {FuelType?.toUpperCase()}
          {!!CustomerFee && `  ৳${CustomerFee}`}
        </Text>
      )}
    </Timeline>
  );
}

const styles = StyleSheet.create({
  header: { gap: CONTENT_SPACING },
  photo: { width: '100%', height: 200, borderRadius: 10 },
});
