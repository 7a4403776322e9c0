/*
 * Lets the user choose a driver, whose trips are then opened, or go and add a new one.
 */
import { View } from 'react-native';
import { useDrivers } from '#/api/drivers';
import { sharedStyles } from '#/components/basics/styles';
import { DriverOptions } from '#/components/choices/DriverOptions';
import { openDriverTrips } from '#/components/page/openDriverTrips';
import { navigate } from '#/navigation';

/** Whose trips are wanted: the monitoring is ordered driver by driver. */
export default function DriverPick({ onLeave }: { onLeave: () => void }) {
  return (
    <View style={sharedStyles.padding}>
      <DriverOptions
        from={useDrivers()}
        onPick={(driver) => {
          // Leaving comes before opening the trips, so that whatever onLeave closes is not closing
          // the screen just opened.
          onLeave();
          openDriverTrips(driver);
        }}
        onAdd={() => {
          // The same order as for a pick.
          onLeave();
          navigate('DriverAdd');
        }}
      />
    </View>
  );
}
