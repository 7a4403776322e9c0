/*
 * Lets staff look up the vehicles of a phone number and open their maintenance history. The typed
 * number and the searched one are separate states: search() copies the first to the second, and
 * that change sets off the read whose result LoadedList shows. Each row adds the next service to
 * FoundVehicleRow and navigates with `details: false`.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TextField } from '#/components/fields/TextField';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { nationalPhone } from '#/records/phone';
import { isStaff } from '#/records/roles';
import type { VehicleRecord } from '#/records/vehicles';
import { useUserIs } from '#/state/session';
import { daysUntilText } from '../dueText';
import { FoundVehicleRow } from './FoundVehicleRow';

/** Staff look into the history of a customer's vehicles without serving him. */
export default function SearchVehicle() {
  const { t } = useTexts();
  const mayLook = useUserIs(isStaff);
  const [phone, setPhone] = useState('');
  // The number last searched for. The read depends on it and not on the typed one, so typing sends
  // nothing; while it is empty the read is off.
  const [customerphone, setSearched] = useState('');
  const found = useRead(ApiEndpoints.GET_VEHICLES, { customerphone }, { when: !!customerphone });

  function search() {
    Keyboard.dismiss();
    const wanted = nationalPhone(phone);
    // Setting the same number again would change no state and so read nothing, hence the explicit
    // refetch. An empty number takes the other branch and switches the read off.
    if (wanted && wanted === customerphone) void found.refetch();
    else setSearched(wanted);
  }

  // Stands after the hooks, since React needs them to run in the same order on every render.
  if (!mayLook) return <Notice icon="lock" text={t({ en: 'Only for garages', bn: 'শুধু গ্যারেজের জন্য' })} />;
  // The notice for an empty list waits for a searched number; before that, an empty list just
  // means that nobody has searched yet.
  return (
    <View style={[sharedStyles.flex, { backgroundColor: COLOR_GRAY_100 }]}>
      <View style={styles.search}>
        <Heading>{t('vehicle:find')}</Heading>
        <TextField
          label={t('vehicle:owner_phone')}
          placeholder="01XXXXXXXXX"
          value={phone}
          onChangeText={setPhone}
          onSubmitEditing={search}
          keyboardType="phone-pad"
          returnKeyType="search"
          right={<IconButton icon="magnify" label={t('vehicle:find')} color={COLOR_PRIMARY} onPress={search} />}
        />
      </View>
      <LoadedList
        from={found}
        rows={found.data?.Vehicles ?? []}
        keyOf={({ Id }) => Id}
        empty={!!customerphone && <Notice icon="car-off" text={t('search:sv_not_found')} />}
      >
        {(vehicle) => <SearchedVehicleRow vehicle={vehicle} />}
      </LoadedList>
    </View>
  );
}

function SearchedVehicleRow({ vehicle }: { vehicle: VehicleRecord }) {
  const { t, isBn } = useTexts();
  // May be missing, and then the line about the next service is left out. There is no upper limit
  // here, unlike in dueText: 120 reads "in 120 days", and 1 or less reads Today.
  const { DaysAfter } = vehicle;
  return (
    <View style={[sharedStyles.card, sharedStyles.paddingHorizontal]}>
      <FoundVehicleRow vehicle={vehicle} onPress={() => navigate('maintenanceHistory', { details: false, vehicle })}>
        {typeof DaysAfter === 'number' && (
          <Text style={sharedStyles.subText}>
            {t({ en: 'Next service', bn: 'পরবর্তী সার্ভিস' })}: {daysUntilText(DaysAfter, isBn)}
          </Text>
        )}
        <Text style={[sharedStyles.defaultSemiBoldText, sharedStyles.touchableText]}>
          {t({ en: 'See maintenance history', bn: 'মেইনটেনেন্স হিস্টোরি দেখুন' })}
        </Text>
      </FoundVehicleRow>
    </View>
  );
}

const styles = StyleSheet.create({
  search: { gap: CONTENT_SPACING, padding: CONTENT_SPACING, backgroundColor: COLOR_WHITE },
});
