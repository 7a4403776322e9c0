/*
 * Lists the vehicles that a garage has served and lets the user narrow them down by an owner's
 * phone number. Typing changes one state, searching copies it into another, and the request is
 * built from the second alone. A press on a row opens the maintenance history and hands over the
 * vehicle record already loaded.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { TextField } from '#/components/fields/TextField';
import { LoadedList } from '#/components/lists/LoadedList';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { wholePhone } from '#/records/phone';

/**
 * Sent as PageSize. The request names no page, so this is a single read and not a paged list.
 */
const MOST = 25;
const search = 'Search using phone number';

/** The vehicles that the garage has worked on, all or those of one owner. */
export default function ServicedVehicles() {
  const { t } = useTexts();
  const [typed, type] = useState('');
  // The number last searched for. It is kept apart from typed so that half a number doesn't change
  // the request at each key press.
  const [phone, setPhone] = useState('');
  // An empty result of wholePhone is turned into null, which stands for no filter by owner; that
  // is how the screen starts.
  const read = useRead(ApiEndpoints.GET_SERVICED_VEHICLES, {
    CustomerPhone: wholePhone(phone) || null,
    PageSize: MOST,
  });
  // Shared by the search key of the keyboard and the magnifier button. Searching with an emptied
  // field brings back the unfiltered list.
  const find = () => setPhone(typed);
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={sharedStyles.overList}>
        <TextField
          hideLabel
          label={search}
          placeholder={search}
          keyboardType="number-pad"
          returnKeyType="search"
          value={typed}
          onChangeText={type}
          onSubmitEditing={find}
          right={<IconButton icon="magnify" label={t('ui:search')} color={COLOR_PRIMARY} onPress={find} />}
        />
      </View>
      <LoadedList
        from={read}
        rows={read.data?.List ?? []}
        keyOf={({ id }) => id}
        empty={<Notice icon="car-off" text={t(noVehicles)} />}
      >
        {(vehicle) => (
          <Touchable
            onPress={() =>
              navigate('maintenanceHistory', {
                details: true,
                vehicle,
                customerPhone: vehicle.CustomerPhone,
                fromSP: true,
              })
            }
            style={[sharedStyles.row, sharedStyles.card]}
          >
            <VehiclePicture vehicle={vehicle} style={{ width: 64, height: 48, borderRadius: RADIUS.control }} />
            <View style={sharedStyles.flex}>
              <Text style={sharedStyles.largeBoldText}>{vehicle.fullName}</Text>
              <Text style={sharedStyles.subText}>{vehicle.CarOwnerName}</Text>
            </View>
            <Chevron />
          </Touchable>
        )}
      </LoadedList>
    </View>
  );
}

/**
 * Declared below its use, which works because the component reads it while rendering, after the
 * module has been evaluated.
 */
export const noVehicles = { en: 'No vehicles found', bn: 'কোন গাড়ি পাওয়া যায়নি' };
