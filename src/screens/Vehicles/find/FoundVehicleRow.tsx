/*
 * Draws a found vehicle as a touchable row: picture, name, plate and whatever the caller adds,
 * with a chevron at the end. It holds no state and leaves it to onPress where a touch leads, so
 * both searches, CustomerVehicles and SearchVehicle, can use it.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { vehicleName, type VehicleRecord } from '#/records/vehicles';

/**
 * The children stand in the same column as the name and the plate, so texts fit there without a
 * layout of their own.
 */
interface Props extends PropsWithChildren {
  vehicle: VehicleRecord;
  onPress: () => void;
}

/** A vehicle that a search has found; its children say more under its name. */
export const FoundVehicleRow = ({ vehicle, onPress, children }: Props) => (
  <Touchable onPress={onPress} style={styles.row}>
    <VehiclePicture vehicle={vehicle} style={styles.photo} />
    <View style={sharedStyles.flex}>
      <Text style={sharedStyles.mediumBoldText}>{vehicleName(vehicle)}</Text>
      {!!vehicle.Registration && <Text style={sharedStyles.subText}>{vehicle.Registration.trim()}</Text>}
      {children}
    </View>
    <Chevron />
  </Touchable>
);

/**
 * The row's height is a minimum, so it grows with further lines of children.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING,
    minHeight: 64,
    paddingVertical: CONTENT_SPACING / 2,
  },
  photo: { width: 64, height: 48, borderRadius: RADIUS.control },
});
