/*
 * Finds a customer's vehicles by plate or phone and opens the maintenance history of the chosen
 * one. The search itself lives in the `search` prop, which the caller owns and can read too; just
 * the typed plate is kept here. Every way to search by the fields goes through start(), which
 * prefers the plate. What is found goes to FoundVehicles, which shows rows or, for many vehicles,
 * a select field, while OwnVehicles offers a search by the user's own phone.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { CustomerSearch } from '#/api/customers';
import { useVehicles } from '#/api/vehicles';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_BORDER } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Suggestion } from '#/components/basics/Suggestion';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { SEARCHED_FROM } from '#/components/choices/OptionSheet';
import { SelectField } from '#/components/choices/SelectField';
import { vehicleOption } from '#/components/choices/vehicleOption';
import { TextField } from '#/components/fields/TextField';
import { Failed, Notice } from '#/components/page/Notice';
import { LastCustomer } from '#/components/wizard/LastCustomer';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { nationalPhone } from '#/records/phone';
import type { TrafficActivityRecord, VehicleRecord } from '#/records/vehicles';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { FoundVehicleRow } from './FoundVehicleRow';

interface Props {
  search: CustomerSearch;
  /** What the gate has seen of it. */
  passage: TrafficActivityRecord | null;
}

/** The search for a customer's vehicle, by its plate or by his phone. */
export function CustomerVehicles({ search, passage }: Props) {
  const { t } = useTexts();
  const { phone, setPhone, find, findPlate, clear, isPending, error, vehicles } = search;
  const seen = passage?.license_plate_number;
  // The plate that the gate has seen fills the field at once, so the user sees what is being
  // looked up and can correct it.
  const [plate, setPlate] = useState(seen ?? '');

  /** A plate that the gate has seen is looked up by itself. */
  useEffect(() => {
    if (seen) start(seen);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, not while a plate is typed
  }, []);

  // The plate is passed in and not read from the state, so that the first lookup and the fields
  // can share this. A plate goes before a phone; without a plate the phone must be whole, or a
  // toast asks for it. Focusing one field empties the other, so a plate left from before does not
  // win over a phone typed later.
  function start(wanted: string) {
    Keyboard.dismiss();
    if (wanted) findPlate(wanted);
    else if (search.isWhole) find();
    else showToast(t('vehicle:phone_needed'));
  }

  // One plate may stand in the lists of several owners.
  const owner = search.customerPhone && vehicles?.[0]?.CarOwnerName;
  // Below the fields stands one thing at a time: the loader while a search runs, then its failure,
  // else the result. Before the first search `vehicles` is not set, and nothing is shown; an empty
  // list, on the other hand, gives the notice in FoundVehicles. A retry starts from what the
  // fields hold now, not from what was sent before.
  return (
    <View style={styles.panel}>
      <View style={[sharedStyles.flexRowSpaced, styles.heading]}>
        <Heading>{t('vehicle:find')}</Heading>
        {!!(plate || phone) && (
          <Touchable
            onPress={() => {
              Keyboard.dismiss();
              // The plate is this component's own state, which the search cannot reach, so it is
              // emptied apart from clear().
              setPlate('');
              clear();
            }}
            style={styles.clear}
          >
            <Text style={sharedStyles.mediumSemiBoldText}>{t({ en: 'Clear', bn: 'ক্লিয়ার' })}</Text>
            <Icon name="close-circle" size={20} />
          </Touchable>
        )}
      </View>
      <TextField
        label={t('vehicle:registrationNumber')}
        placeholder="EX. Dhaka Metro GA-XX-XXXX"
        value={plate}
        onChangeText={setPlate}
        onFocus={() => setPhone('')}
        onSubmitEditing={() => start(plate)}
        selectTextOnFocus
        autoCorrect={false}
        returnKeyType="search"
      />
      <Text style={[sharedStyles.subText, sharedStyles.centeredText]}>{t('ui:or')}</Text>
      <TextField
        label={t('vehicle:owner_phone')}
        placeholder="Ex. 01XXXXXXXXX"
        value={phone}
        onChangeText={setPhone}
        onFocus={() => setPlate('')}
        onSubmitEditing={() => start(plate)}
        selectTextOnFocus
        keyboardType="phone-pad"
        returnKeyType="search"
      />
      <LastCustomer search={search} />
      <OwnVehicles search={search} />
      <View style={sharedStyles.flexRow}>
        <PositiveButton
          text={t({ en: 'Search', bn: 'সার্চ' })}
          icon="magnify"
          isLoading={isPending}
          onPress={() => start(plate)}
        />
      </View>
      {isPending ? (
        <Loader />
      ) : error ? (
        <Failed error={error} onRetry={() => start(plate)} />
      ) : (
        <>
          {!!owner && (
            <Text style={sharedStyles.mediumSemiBoldText}>
              {t('profile:owner')}: {owner}
            </Text>
          )}
          {vehicles && <FoundVehicles vehicles={vehicles} customerPhone={search.customerPhone} passage={passage} />}
        </>
      )}
    </View>
  );
}

/** Whoever serves customers may have a car, too: he is his own customer then. */
function OwnVehicles({ search }: { search: CustomerSearch }) {
  const { t } = useTexts();
  const own = useAuth(({ userInfo }) => nationalPhone(userInfo?.Phone ?? ''));
  const { vehicles } = useVehicles({ fresh: false, own: true });
  // Not offered once the search is for this very phone, nor to somebody without vehicles. `own` is
  // brought into the national form first, so that it can be compared with the searched phone.
  return (
    search.customerPhone !== own &&
    !!vehicles?.length && (
      <Suggestion
        icon="car"
        text={t({ en: 'My own vehicles', bn: 'আমার নিজের গাড়ি' })}
        onPress={() => search.find(own)}
      />
    )
  );
}

interface FoundProps extends Pick<Props, 'passage'> {
  vehicles: VehicleRecord[];
  /**
   * Empty when the vehicles were not found through one customer's phone.
   */
  customerPhone: string;
}

function FoundVehicles({ vehicles, customerPhone, passage }: FoundProps) {
  const { t } = useTexts();
  // Names the owner per vehicle only without a customer's phone, as the vehicles may then belong
  // to different people; with one, the panel above names him once. A vehicle without an owner's
  // name falls back to his phone.
  const ownerOf = ({ CarOwnerName, CustomerPhone }: VehicleRecord) =>
    !customerPhone && (CarOwnerName || nationalPhone(CustomerPhone ?? ''));
  // A vehicle that was registered without a plate takes over the one the gate has seen, so the
  // history opens with it. A plate of its own is kept, even if the gate has read another.
  const open = (vehicle: VehicleRecord) =>
    navigate('maintenanceHistory', {
      details: true,
      vehicle: { ...vehicle, Registration: vehicle.Registration || (passage?.license_plate_number ?? null) },
      customerPhone,
      undetectedItem: passage,
    });
  if (!vehicles.length) return <Notice icon="car-off" text={t('search:v_not_found')} />;
  // From SEARCHED_FROM vehicles on, rows would make a long page, so they become options of one
  // field. Plate and owner form the description, and filter(Boolean) drops whichever is missing,
  // so no stray comma is left.
  if (vehicles.length >= SEARCHED_FROM)
    return (
      <SelectField
        leads
        title={t('vehicle:select_vehicle')}
        data={vehicles.map((vehicle) => ({
          ...vehicleOption(vehicle),
          description: [vehicle.Registration?.trim(), ownerOf(vehicle)].filter(Boolean).join(', '),
        }))}
        selected={null}
        onChange={(id) => open(vehicles.find(({ Id }) => Id === id)!)}
      />
    );
  return vehicles.map((vehicle) => (
    <FoundVehicleRow key={vehicle.Id} vehicle={vehicle} onPress={() => open(vehicle)}>
      {!!ownerOf(vehicle) && (
        <Text style={sharedStyles.subText}>
          {t('profile:owner')}: {ownerOf(vehicle)}
        </Text>
      )}
    </FoundVehicleRow>
  ));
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
