import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useCustomerSearch } from '#/api/customers';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_BORDER } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { TextField } from '#/components/fields/TextField';
import { Failed, Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { VehicleRecord } from '#/records/vehicles';
import { seekCustomer, serveCustomer, servedPhone, setCustomerPhone, useCustomer } from '#/state/customer';
import { FoundVehicleRow } from './FoundVehicleRow';

/** The search for a customer's vehicle, by its plate or by his phone. */
export function CustomerVehicles() {
  const { undetectedItem } = useParams('Update_VehicleInfo');
  const { t } = useTexts();
  const { customerPhone, vehiclesByPhone } = useCustomer();
  const { find, reset, isPending, error } = useCustomerSearch();
  const seen = undetectedItem?.license_plate_number;
  const [plate, setPlate] = useState(seen ?? '');

  /** A plate that the gate has seen is looked up by itself, and so is the customer served last. */
  useEffect(() => {
    if (seen) find('', seen);
    else if (customerPhone) find(customerPhone);
    else seekCustomer('');
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, not while a phone is typed
  }, []);

  function search() {
    Keyboard.dismiss();
    find(customerPhone, plate);
  }
  function clear() {
    Keyboard.dismiss();
    reset();
    setPlate('');
    serveCustomer('', vehiclesByPhone && []);
  }

  const owner = vehiclesByPhone?.[0]?.CarOwnerName;
  return (
    <View style={styles.panel}>
      <View style={[sharedStyles.flexRowSpaced, styles.heading]}>
        <Text role="heading" style={sharedStyles.largeBoldText}>
          {t('vehicle:find')}
        </Text>
        {!!(plate || customerPhone) && (
          <Touchable onPress={clear} style={styles.clear}>
            <Text style={sharedStyles.mediumSemiBoldText}>{t({ en: 'Clear', bn: 'ক্লিয়ার' })}</Text>
            <Icon name="close-circle" size={20} />
          </Touchable>
        )}
      </View>
      <TextField
        label={t({ en: 'Registration Number', bn: 'রেজিস্ট্রেশন নাম্বার' })}
        placeholder="EX. Dhaka Metro GA-XX-XXXX"
        value={plate}
        onChangeText={setPlate}
        onFocus={() => setCustomerPhone('')}
        onSubmitEditing={search}
        selectTextOnFocus
        autoCorrect={false}
        returnKeyType="search"
      />
      <Text style={[sharedStyles.subText, sharedStyles.centeredText]}>{t({ en: 'Or', bn: 'অথবা' })}</Text>
      <TextField
        label={t('vehicle:owner_phone')}
        placeholder="Ex. 01XXXXXXXXX"
        value={customerPhone}
        onChangeText={setCustomerPhone}
        onFocus={() => setPlate('')}
        onSubmitEditing={search}
        selectTextOnFocus
        keyboardType="phone-pad"
        returnKeyType="search"
      />
      <View style={sharedStyles.flexRow}>
        <PositiveButton text={t({ en: 'Search', bn: 'সার্চ' })} icon="magnify" isLoading={isPending} onPress={search} />
      </View>
      {isPending ? (
        <Loader />
      ) : error ? (
        <Failed error={error} onRetry={search} />
      ) : (
        <>
          {!!owner && (
            <Text style={sharedStyles.mediumSemiBoldText}>
              {t('profile:owner')}: {owner}
            </Text>
          )}
          {vehiclesByPhone?.map((vehicle) => (
            <VehicleRow key={vehicle.Id} vehicle={vehicle} />
          ))}
          {vehiclesByPhone?.length === 0 && <Notice icon="car-off" text={t('search:v_not_found')} />}
        </>
      )}
    </View>
  );
}

function VehicleRow({ vehicle }: { vehicle: VehicleRecord }) {
  const { undetectedItem } = useParams('Update_VehicleInfo');
  const Registration = vehicle.Registration || (undetectedItem?.license_plate_number ?? null);
  const open = () =>
    navigate('maintenanceHistory', {
      details: true,
      vehicle: { ...vehicle, Registration },
      customerPhone: servedPhone(),
      undetectedItem: undetectedItem ?? null,
    });
  return (
    <FoundVehicleRow vehicle={vehicle} onPress={open}>
      {!!vehicle.Registration && <Text style={sharedStyles.subText}>{vehicle.Registration.trim()}</Text>}
    </FoundVehicleRow>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: CONTENT_SPACING,
    paddingBottom: 1.5 * CONTENT_SPACING,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BORDER,
  },
  heading: { minHeight: 44 },
  clear: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2, minHeight: 44 },
});
