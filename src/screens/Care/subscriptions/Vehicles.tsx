/*
 * Leads from a vehicle to the route of its year, in one of two ways. Owners see their own vehicles
 * below a pitch for the subscription, while others look a vehicle up first. Who is served decides
 * before the role does, and the served phone travels along in the route. Both ways end in
 * `yearRoute`, so a change to what the year needs at its start belongs there.
 */
import { StyleSheet, View } from 'react-native';
import { useVehicles } from '#/api/vehicles';
import { AddButton } from '#/components/basics/AddButton';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { Shortcut } from '#/components/basics/Shortcut';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TodoDot } from '#/components/basics/TodoDot';
import { Touchable } from '#/components/basics/Touchable';
import { useVehicleKinds } from '#/components/choices/vehicleKinds';
import { LoadedList } from '#/components/lists/LoadedList';
import { Illustration } from '#/components/media/Illustration';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { Explained } from '#/components/page/Explained';
import { FormPage } from '#/components/page/FormPage';
import { Notice } from '#/components/page/Notice';
import { VehicleStep } from '#/components/wizard/VehicleStep';
import { useTexts } from '#/i18n/texts';
import { navigate, open } from '#/navigation';
import { yearRoute } from '#/navigation/services';
import { isCustomer, isDriver } from '#/records/roles';
import { namesAmong, type VehicleRecord } from '#/records/vehicles';
import { useServed } from '#/state/served';
import { useSettings, useUserIs } from '#/state/session';

/** Where a year of services begins: each vehicle leads to its own. */
export default function Vehicles() {
  // Someone without a session counts as an owner too, and so gets the list instead of the search.
  const isOwner = useUserIs((user) => !user || isCustomer(user) || isDriver(user));
  const customerPhone = useServed();
  // A customer or driver who has a served phone gets the finder all the same; the own list needs
  // both the role and an empty phone.
  return isOwner && !customerPhone ? <OwnVehicles /> : <VehicleFinder customerPhone={customerPhone} />;
}

/** Staff find the vehicle by its owner's phone. */
function VehicleFinder({ customerPhone }: { customerPhone: string }) {
  // The step can report no vehicle, or one that is marked `isNew`; neither opens a route. The `in`
  // check also narrows the type to a recorded vehicle, which `yearRoute` is given here.
  return (
    <FormPage>
      <VehicleStep
        onChange={(vehicle) => vehicle && !('isNew' in vehicle) && open(yearRoute(vehicle, customerPhone))}
      />
    </FormPage>
  );
}

/**
 * The pitch is the list's header, and the empty state offers to add a vehicle. Until the vehicles
 * are read, the rows are an empty array.
 */
function OwnVehicles() {
  const { t } = useTexts();
  const read = useVehicles();
  // Takes the whole list and not one vehicle, so it is made here once and each row gets its
  // finished name.
  const nameOf = namesAmong(read.vehicles);
  return (
    <LoadedList
      from={read}
      rows={read.vehicles ?? []}
      keyOf={({ Id }) => Id}
      header={<Pitch />}
      empty={
        <>
          <Notice icon="car" text={t('vehicle:no_vehicle')} />
          <AddButton text={t('vehicle:add')} onPress={() => navigate('Update_VehicleInfo')} />
        </>
      }
      style={sharedStyles.bgGray}
      contentContainerStyle={styles.list}
    >
      {(vehicle) => <SubscriptionVehicleRow vehicle={vehicle} name={nameOf(vehicle)} />}
    </LoadedList>
  );
}

function Pitch() {
  const { t } = useTexts();
  // Drivers reach this list as well, but only customers are shown the shortcut to the driver
  // subscription.
  const forCustomer = useUserIs(isCustomer);
  // Used twice: as the title of the explanation and as the text that stands beside its icon.
  const title = { en: 'Benefits', bn: 'সাবস্ক্রিপশন এর সুবিধা' };
  // With 15 the second benefit reads "Up to 15% discount on regular servicing"; with 0 or no
  // setting it speaks of low cost instead, so that no "0%" is promised.
  const percent = useSettings().SubscriptionDiscountPercentageForLaterPayment;
  const benefits = [
    { en: 'Never miss a maintenance work', bn: 'গাড়ির যত্ন নিতে ভুল হবেনা আর' },
    percent
      ? {
          en: `Up to ${percent}% discount on regular servicing`,
          bn: `সার্ভিসিং হবে ${percent}% পর্যন্ত ডিস্কাউন্টে`,
        }
      : { en: 'Regular servicing at low cost', bn: 'সার্ভিসিং হবে কম খরচে' },
    { en: 'Free repair service whole year', bn: 'রিপেয়ার সার্ভিস সারা বছর ফ্রি!' },
    { en: 'Ensure tiptop condition of your car', bn: 'গাড়ির কন্ডিশন থাকবে টিপটপ' },
    { en: 'Enjoy EMI benifits', bn: 'কিস্তিতে পেমেন্ট এর সুবিধা' },
  ];
  return (
    <View style={styles.pitch}>
      <Text style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
        {t({ en: 'Enjoy discount at servicing', bn: 'ডিসকাউন্ট এ গাড়ির সার্ভিসিং' })}
      </Text>
      <Text style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
        {t({ en: 'And free repair service', bn: 'আর সারা বছর ফ্রি রিপেয়ার সার্ভিস' })}
      </Text>
      <Illustration
        source={require('../../../../assets/images/services/subscription.png')}
        height={260}
        style={sharedStyles.marginVertical}
      />
      <Explained title={title} points={benefits} style={styles.benefits}>
        <Icon name="information" color={COLOR_PRIMARY} />
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{t(title)}</Text>
      </Explained>
      {forCustomer && (
        <View style={[sharedStyles.flexRow, sharedStyles.bgWhite]}>
          <Shortcut
            picture={<Icon name="steering" color={COLOR_PRIMARY} />}
            text={t('driver:subscription')}
            onPress={() => navigate('DriverSubscription')}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Opens the year without a phone, as the vehicle is the user's own. The dot marks a vehicle for
 * which no calendar has been created yet.
 */
function SubscriptionVehicleRow({ vehicle, name }: { vehicle: VehicleRecord; name: string }) {
  // While the kinds hold no match for the type, the row falls back to the type name on the vehicle
  // itself.
  const kind = useVehicleKinds('by code').find(({ VehicleType }) => VehicleType === vehicle.VehicleType);
  return (
    <Touchable onPress={() => open(yearRoute(vehicle))} style={[sharedStyles.row, sharedStyles.card, styles.row]}>
      <VehiclePicture vehicle={vehicle} style={styles.photo} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumBoldText}>{name}</Text>
        <Text style={sharedStyles.subText}>{kind?.label ?? vehicle.VehicleTypeName}</Text>
      </View>
      <Chevron />
      {!vehicle.IsSerViceCalendarCreated && <TodoDot style={styles.mark} />}
    </Touchable>
  );
}

/**
 * The list has no side padding so that the pitch fills the full width; the rows bring their own
 * margin instead. The mark's negative offsets let it overlap the card's corner.
 */
const styles = StyleSheet.create({
  list: { padding: 0, paddingBottom: 2 * CONTENT_SPACING },
  pitch: { alignItems: 'center', padding: CONTENT_SPACING, ...sharedStyles.bgWhite },
  benefits: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2, minHeight: 48 },
  row: { marginHorizontal: CONTENT_SPACING, minHeight: 72 },
  photo: { width: 50, height: 50, borderRadius: RADIUS.control },
  mark: { position: 'absolute', top: -3, left: -3 },
});
