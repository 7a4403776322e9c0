/*
 * Draws the block of facts under a garage's pictures: name, tier, stars, address, opening hours,
 * delivery and description. It fetches nothing itself and works from the profile passed in,
 * together with the current user's role and today's date. Rows without content, such as a missing
 * description, are left out. Editing and reviews lead to other routes, and directions are handed
 * to the device.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_GREEN, COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon, type IconName } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { GarageStars } from '#/components/lists/GarageStars';
import { openDirections } from '#/device/links';
import { useTexts, type TextPair } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { ownGarage, type GarageProfileRecord } from '#/records/garages';
import { mayManageGarage, worksForGarage } from '#/records/roles';
import { useToday } from '#/state/clock';
import { useUserIs } from '#/state/session';
import { isOpenOn, openingHours } from './openingHours';

/**
 * Partial makes a lookup possibly undefined, so a rank outside 1 to 3 shows no tier line instead
 * of failing.
 */
const tiers: Partial<Record<number, TextPair>> = {
  1: { en: 'Regular Type', bn: 'রেগুলার টাইপ' },
  2: { en: 'Standard Type', bn: 'স্ট্যান্ডার্ড টাইপ' },
  3: { en: 'Advanced Type', bn: 'এডভান্সড টাইপ' },
};

/** Name, tier, rating, place and hours of a garage. */
export function GarageProfileHeader({ profile, isOwn }: { profile: GarageProfileRecord; isOwn: boolean }) {
  const { t } = useTexts();
  // The hook stands before && on purpose of order: the other way round it would be skipped when
  // isOwn is false, and the number of hooks would vary between renders.
  const isStaff = useUserIs(worksForGarage) && isOwn;
  // Reviews are looked up by GarageCode while the editor takes Id, so the two can't stand in for
  // each other.
  const { Id, Address, Latitude, Longitude, GarageCode, Description, DeliveryOptionName, DeliveryOptionNameEn } =
    profile;
  // Compares the garages themselves and doesn't use isOwn, so a manager who reaches their own
  // garage through its id can edit it as well.
  const mayEdit = useUserIs((user) => mayManageGarage(user) && ownGarage(user) === Id);
  // A pending rank goes before the current one: with PendingRank 3 and Rank 1 the line says
  // Advanced. The "(Pending)" after it is shown to the garage's own staff alone.
  const tier = tiers[profile.PendingRank || profile.Rank];
  // Taking the day from useToday ties the colour and the text to the app's clock, so they can
  // follow a change of date.
  const isOpen = isOpenOn(useToday(), profile);
  return (
    <View style={{ paddingHorizontal: CONTENT_SPACING }}>
      <View style={[sharedStyles.flexRow, styles.name]}>
        <View style={sharedStyles.flex}>
          <Heading>{profile.WorkshopName || profile.Name}</Heading>
          {tier && (
            <Text style={[sharedStyles.defaultSemiBoldText, sharedStyles.subText]}>
              {t(tier)}
              {isStaff && profile.IsRankPending && ' (Pending)'}
            </Text>
          )}
        </View>
        {mayEdit && (
          <IconButton
            icon="pencil"
            color={COLOR_PRIMARY}
            label={t('profile:edit')}
            onPress={() => navigate('editGarageProile', { id: Id })}
          />
        )}
      </View>
      <View style={styles.rating}>
        <GarageStars {...profile} onReviews={() => navigate('reviewList', { garageCode: GarageCode })} />
      </View>
      <Line icon="map-marker-outline">
        <Text style={sharedStyles.flex}>{Address}</Text>
        {/* Nobody knows where a new garage is before its owner has checked in there. */}
        {!!Latitude && (
          <IconButton
            icon="directions"
            color={COLOR_PRIMARY}
            label={t({ en: 'Directions', bn: 'যাওয়ার রাস্তা দেখুন' })}
            onPress={() => openDirections(Latitude, Longitude)}
          />
        )}
      </Line>
      <Line icon="clock-outline">
        <View style={sharedStyles.flex}>
          <Text style={[sharedStyles.defaultSemiBoldText, { color: isOpen ? COLOR_GREEN : COLOR_RED }]}>
            {isOpen ? t({ en: 'Open Today', bn: 'আজ খোলা আছে' }) : t({ en: 'Close Today', bn: 'আজ বন্ধ আছে' })}
          </Text>
          <Text>{openingHours(profile)}</Text>
        </View>
      </Line>
      {!!DeliveryOptionName && (
        <Line icon="truck-outline">
          <View style={sharedStyles.flex}>
            <Text style={sharedStyles.subText}>{t({ en: 'Delivery Option', bn: 'ডেলিভারি অপশন' })}</Text>
            <Text>{t({ en: DeliveryOptionNameEn ?? '', bn: DeliveryOptionName })}</Text>
          </View>
        </Line>
      )}
      {!!Description && (
        <Line icon="text">
          <Text style={sharedStyles.flex}>{Description}</Text>
        </Line>
      )}
    </View>
  );
}

/**
 * The common frame of the detail rows: an icon, then the content. Children that should fill the
 * width bring their own flex style, which pushes a button such as the directions one to the right
 * edge.
 */
const Line = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.line}>
    <Icon name={icon} size={20} />
    {children}
  </View>
);

/**
 * The minimum height keeps a row with one short text as tall as its neighbours, while longer texts
 * can still make it grow.
 */
const styles = StyleSheet.create({
  name: { minHeight: 56, paddingTop: CONTENT_SPACING / 2 },
  rating: { borderBottomWidth: 1, borderBottomColor: COLOR_BORDER },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING,
    minHeight: 56,
    paddingVertical: CONTENT_SPACING / 2,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BORDER,
  },
});
