import { useState } from 'react';
import { FlatList, Keyboard, StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TextField } from '#/components/fields/TextField';
import { usePull } from '#/components/lists/usePull';
import { Failed, Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { nationalPhone } from '#/records/phone';
import { isStaff } from '#/records/roles';
import type { VehicleRecord } from '#/records/vehicles';
import { daysUntilText } from '#/screens/Vehicles/dueText';
import { useAuth } from '#/state/session';
import { FoundVehicleRow } from './FoundVehicleRow';

/** Staff look into the history of a customer's vehicles without serving him. */
export default function SearchVehicle() {
  const { t } = useTexts();
  const mayLook = useAuth(({ userInfo }) => isStaff(userInfo));
  const [phone, setPhone] = useState('');
  const [customerphone, setSearched] = useState('');
  const found = useRead(ApiEndpoints.GET_VEHICLES, { customerphone }, { when: !!customerphone });
  const pull = usePull(found.refetch);

  function search() {
    Keyboard.dismiss();
    const wanted = nationalPhone(phone);
    if (wanted && wanted === customerphone) void found.refetch();
    else setSearched(wanted);
  }

  if (!mayLook) return <Notice icon="lock" text={t({ en: 'Only for garages', bn: 'শুধু গ্যারেজের জন্য' })} />;
  const nothing = found.isFetching ? (
    <Loader />
  ) : found.isError ? (
    <Failed error={found.error} onRetry={found.refetch} />
  ) : (
    found.isSuccess && <Notice icon="car-off" text={t('search:sv_not_found')} />
  );
  return (
    <View style={[sharedStyles.flex, { backgroundColor: COLOR_GRAY_100 }]}>
      <View style={styles.search}>
        <Text role="heading" style={sharedStyles.largeBoldText}>
          {t('vehicle:find')}
        </Text>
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
      <FlatList
        data={found.data?.Vehicles ?? []}
        keyExtractor={({ Id }) => String(Id)}
        renderItem={({ item }) => <SearchedVehicleRow vehicle={item} />}
        ListEmptyComponent={nothing || null}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}
        {...pull}
      />
    </View>
  );
}

function SearchedVehicleRow({ vehicle }: { vehicle: VehicleRecord }) {
  const { t, isBn } = useTexts();
  const { DaysAfter } = vehicle;
  return (
    <View style={[sharedStyles.card, sharedStyles.paddingHorizontal]}>
      <FoundVehicleRow vehicle={vehicle} onPress={() => navigate('maintenanceHistory', { details: false, vehicle })}>
        {typeof DaysAfter === 'number' && (
          <Text style={sharedStyles.subText}>
            {t({ en: 'Next service', bn: 'পরবর্তী সার্ভিস' })}: {daysUntilText(DaysAfter, isBn)}
          </Text>
        )}
        <Text style={sharedStyles.defaultSemiBoldText}>
          {t({ en: 'See maintenance history', bn: 'মেইনটেনেন্স হিস্টোরি দেখুন' })}
        </Text>
      </FoundVehicleRow>
    </View>
  );
}

const styles = StyleSheet.create({
  search: { gap: CONTENT_SPACING, padding: CONTENT_SPACING, backgroundColor: COLOR_WHITE },
});
