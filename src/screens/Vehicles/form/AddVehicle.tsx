/*
 * Lets the user choose a kind of vehicle and passes it to VehicleForms together with the owner's
 * phone. For staff the page begins with CustomerVehicles; both use the same `search`, so a phone
 * typed there becomes the owner here. The footer button leads to goOn(), which checks the phone
 * before it navigates.
 */
import { useState } from 'react';
import { Image, RefreshControl, StyleSheet, View } from 'react-native';
import { useCustomerLookup } from '#/api/customers';
import { useVehicles } from '#/api/vehicles';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useVehicleKinds } from '#/components/choices/vehicleKinds';
import { usePull } from '#/components/lists/usePull';
import { FormPage } from '#/components/page/FormPage';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { VehicleFormsParams } from '#/navigation/params/vehicles';
import { isPhone, nationalPhone } from '#/records/phone';
import { isStaff, worksForGarage } from '#/records/roles';
import type { VehicleKind } from '#/records/vehicles';
import { useServed } from '#/state/served';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { CustomerVehicles } from '../find/CustomerVehicles';

/** Starts the registration of a vehicle with its kind. Staff first see whether the customer has it already. */
export function AddVehicle({ undetectedItem = null, getHelp, returnTo }: Omit<VehicleFormsParams, 'vehicle'>) {
  const { t } = useTexts();
  const { userInfo } = useAuth();
  // Pulling the page down reads the user's vehicles again, not the kinds or the customer's search.
  const pull = usePull(useVehicles({ fresh: false }).refetch);
  const search = useCustomerLookup();
  const kinds = useVehicleKinds('in order');
  const [chosen, setChosen] = useState<VehicleKind | null>(null);
  // On the way from his order it is the caller's, though a plate was looked for meanwhile.
  const caller = useServed();
  // A phone in the search goes first. The served customer counts only with a `returnTo`; without
  // one the owner stays empty, even if somebody is being served.
  const owner = search.phone || (returnTo ? caller : '');

  // An owner's phone must be valid whoever the user is, and for a garage it must be there as well.
  // With an empty owner a garage gets the toast, while a customer goes on and registers the
  // vehicle without a phone; a half-typed number stops both.
  function goOn(kind: VehicleKind) {
    // Garages register the vehicles of their customers, the contact centre its own as well.
    if ((owner || worksForGarage(userInfo)) && !isPhone(owner)) return showToast(t('vehicle:phone_needed'));
    // The kind travels in the `vehicle` param, where a registered vehicle would otherwise stand.
    // The rest is handed through unchanged, so the form knows the plate seen at the gate and where
    // to return.
    navigate('VehicleForms', {
      vehicle: kind,
      customerPhone: nationalPhone(owner),
      undetectedItem,
      getHelp,
      returnTo,
    });
  }

  // The owner's phone is written out only where the search field does not show it already: for
  // staff that is the served customer's phone, taken when the field is empty. The kinds form a
  // radio group, compared by id, so one at most is marked as chosen.
  return (
    <FormPage
      refreshControl={<RefreshControl {...pull} />}
      footer={
        <PositiveButton
          text={t('add_service:next')}
          showNextIcon
          disabled={!chosen}
          onPress={() => chosen && goOn(chosen)}
        />
      }
    >
      {isStaff(userInfo) && <CustomerVehicles search={search} passage={undetectedItem} />}
      <View>
        <Heading>
          {t(worksForGarage(userInfo) ? { en: 'Create a vehicle entry', bn: 'গাড়ি এন্ট্রি করুন' } : 'vehicle:have')}
        </Heading>
        {!!owner && !(isStaff(userInfo) && search.phone) && (
          <Text>
            {t('vehicle:owner_phone')}: {owner}
          </Text>
        )}
        {!worksForGarage(userInfo) && <Text style={sharedStyles.subText}>{t('vehicle:vehicle_type')}</Text>}
      </View>
      <View role="radiogroup" aria-label={t('vehicle:vehicle_type')} style={styles.grid}>
        {kinds.map((kind) => (
          <Touchable
            key={kind.Id}
            role="radio"
            aria-checked={chosen?.Id === kind.Id}
            onPress={() => setChosen(kind)}
            style={[sharedStyles.card, styles.kind, chosen?.Id === kind.Id && sharedStyles.chosen]}
          >
            <Image source={{ uri: kind.ImageUrl }} style={styles.picture} />
            <Text style={sharedStyles.mediumSemiBoldText}>{kind.label}</Text>
          </Touchable>
        ))}
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: CONTENT_SPACING },
  kind: {
    width: '48%',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    padding: CONTENT_SPACING,
  },
  picture: { width: 64, height: 64, resizeMode: 'contain' },
});
