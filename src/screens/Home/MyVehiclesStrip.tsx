/*
 * Shows the customer's vehicles as a row of cards to swipe through. A guest gets the card for
 * adding one, without a section title; someone signed in gets a section that passes through
 * loading, failure, empty or filled. The cards of all these states share one minimum height, so
 * the page stays steady as they change places. Pressing a vehicle opens the assignment of a driver
 * to it.
 */
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useVehicles } from '#/api/vehicles';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Gap } from '#/components/basics/Gap';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { withAccount } from '#/components/page/GuestGate';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { namesAmong, type VehicleRecord } from '#/records/vehicles';
import { useAuth } from '#/state/session';
import { Section } from './Section';

/**
 * Used by both the plus button and the add card. The guest's card calls it as well, hence the
 * detour through withAccount before the form is opened.
 */
const addVehicle = () =>
  withAccount(() => navigate('Update_VehicleInfo', { vehicle: null, wizard: true, fromHome: true }));

/** The customer's vehicles side by side, or the way to add the first one. */
export function MyVehiclesStrip() {
  const { t } = useTexts();
  const isLoggedin = useAuth((session) => session.isLoggedin);
  // Read before the check for a guest, since hooks must run in the same order on every render,
  // signed in or not.
  const read = useVehicles();
  if (!isLoggedin) return <AddCard />;
  // The plus button appears only beside existing vehicles; with none, the add card does its work.
  // The double negation matters: a bare length of 0 would be drawn as text outside a Text, which
  // React Native doesn't allow.
  return (
    <Section
      title={t({ en: 'My cars', bn: 'আমার গাড়ি' })}
      right={
        !!read.vehicles?.length && (
          <IconButton
            icon="plus-circle"
            label={t('vehicle:add')}
            size={28}
            color={COLOR_PRIMARY}
            onPress={addVehicle}
          />
        )
      }
    >
      <Loaded
        slim
        from={read}
        waiting={<LoadingCard />}
        noticeStyle={[sharedStyles.marginHorizontal, sharedStyles.card, styles.card]}
        empty={<AddCard />}
      >
        {() => !!read.vehicles?.length && <VehicleCards vehicles={read.vehicles} />}
      </Loaded>
    </Section>
  );
}

function VehicleCards({ vehicles }: { vehicles: VehicleRecord[] }) {
  const { width } = useWindowDimensions();
  // Names are worked out from the whole list, so a card can't name its vehicle from its own record
  // alone.
  const nameOf = namesAmong(vehicles);
  // A single card fills the width but for a margin on either side; several are narrower, so that
  // the next one peeks in. With a spacing of 16 on a screen 400 wide, that is 368 for one and 304
  // for several.
  const cardWidth = width - (vehicles.length > 1 ? 6 : 2) * CONTENT_SPACING;
  // One snap is a card and one spacing, 320 in the same example. It has to match the width of the
  // card plus that of the separator, or the cards drift further out of place with every swipe.
  return (
    <FlatList
      horizontal
      data={vehicles}
      keyExtractor={({ Id }) => String(Id)}
      renderItem={({ item }) => <VehicleCard vehicle={item} name={nameOf(item)} width={cardWidth} />}
      showsHorizontalScrollIndicator={false}
      snapToInterval={cardWidth + CONTENT_SPACING}
      decelerationRate="fast"
      ItemSeparatorComponent={Gap}
      contentContainerStyle={sharedStyles.paddingHorizontal}
    />
  );
}

/**
 * The width comes from the list, because a card in a horizontal list has no parent width to fill.
 */
function VehicleCard({ vehicle, name, width }: { vehicle: VehicleRecord; name: string; width: number }) {
  return (
    <Touchable
      onPress={() => navigate('AssignDriverToVehicle', { vehicle })}
      style={[sharedStyles.row, sharedStyles.card, styles.card, { width }]}
    >
      <VehiclePicture vehicle={vehicle} style={styles.picture} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.largeBoldText}>{name}</Text>
        {!!vehicle.CarOwnerName && <Text style={sharedStyles.subText}>{vehicle.CarOwnerName}</Text>}
      </View>
    </Touchable>
  );
}

/**
 * Stands both in place of the whole section for a guest and inside it as the empty state, so it
 * brings its own side margins.
 */
function AddCard() {
  const { t } = useTexts();
  return (
    <Touchable
      onPress={addVehicle}
      style={[sharedStyles.row, sharedStyles.card, styles.card, sharedStyles.marginHorizontal]}
    >
      <Icon name="plus-circle" size={40} color={COLOR_PRIMARY} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.largeBoldText}>{t({ en: 'Add vehicle to claim', bn: 'গাড়ি যোগ করুন' })}</Text>
        <Text style={sharedStyles.mediumText}>{t({ en: 'Free Health Checkup', bn: 'ফ্রি হেলথ চেকাপ এর জন্য' })}</Text>
      </View>
    </Touchable>
  );
}

/**
 * Mirrors a vehicle card: a square the size of the picture and two bars for the name and the
 * owner.
 */
const LoadingCard = () => (
  <Skeleton style={[sharedStyles.row, sharedStyles.card, styles.card, sharedStyles.marginHorizontal]}>
    <Shimmer width={60} height={60} />
    <View style={[sharedStyles.flex, { gap: 10 }]}>
      <Shimmer height={16} />
      <Shimmer width="60%" height={12} />
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({
  card: { minHeight: 90 },
  picture: { width: 60, height: 60, borderRadius: RADIUS.control },
});
