/*
 * Lists the owner's vehicles, without bikes, each on a card with a field for its driver. The
 * drivers are read once here and that one read is shared by the cards. DriverField sends a choice
 * itself and reports back through onGiven when a driver was put on. The vehicle ids collected that
 * way are the page's only state, and decide which cards offer to take the driver off.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useDrivers } from '#/api/drivers';
import { useVehicles } from '#/api/vehicles';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { LoadedList } from '#/components/lists/LoadedList';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { Footer } from '#/components/page/Footer';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate } from '#/navigation';
import { namesAmong, vehicleTypes } from '#/records/vehicles';
import { DriverField } from './DriverField';

/** Who drives which of the owner's vehicles; bikes have no driver. */
export default function AssignDriver() {
  const { t } = useTexts();
  const read = useVehicles();
  const drivers = useDrivers();
  // Names are worked out among all the vehicles, bikes included, although the rows leave bikes
  // out.
  const nameOf = namesAmong(read.vehicles);
  /** Whoever was put on a car here can be taken off it here. */
  const [given, setGiven] = useState<number[]>([]);
  // The ids in given last only while this page is mounted. Opened anew, a car that already has a
  // driver offers no removal until one is chosen for it here. An id can be in the list twice,
  // after two changes on one car, which makes no difference to includes. It also stays after a
  // removal; DriverField then hides the choice by itself, as nobody drives the car.
  return (
    <>
      <LoadedList
        from={read}
        rows={(read.vehicles ?? []).filter(({ VehicleType }) => VehicleType !== vehicleTypes.bike)}
        keyOf={({ Id }) => Id}
        empty={
          <Notice
            icon="car-off"
            text={t('vehicle:not_found')}
            action={t('vehicle:add')}
            onPress={() => navigate('Update_VehicleInfo')}
          />
        }
        style={sharedStyles.bgGray}
      >
        {(vehicle) => (
          <View
            role="group"
            aria-label={nameOf(vehicle)}
            style={[sharedStyles.card, { padding: CONTENT_SPACING, gap: CONTENT_SPACING }]}
          >
            <View style={{ flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING }}>
              <VehiclePicture vehicle={vehicle} style={{ width: 50, height: 50, borderRadius: RADIUS.control }} />
              <Text style={[sharedStyles.mediumBoldText, sharedStyles.flex]}>{nameOf(vehicle)}</Text>
            </View>
            <DriverField
              vehicle={vehicle}
              from={drivers}
              title={t('driver:title')}
              label={t('s_calendar:assign')}
              removable={given.includes(vehicle.Id)}
              onGiven={() => setGiven((before) => [...before, vehicle.Id])}
            />
          </View>
        )}
      </LoadedList>
      <Footer>
        <PositiveButton text={t('ui:back')} showNextIcon onPress={goBack} />
      </Footer>
    </>
  );
}
