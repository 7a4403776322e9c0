import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_BORDER, COLOR_GRAY, COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Failed, Notice } from '#/components/page/Notice';
import { getLocation } from '#/device/location';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts, type TextPair } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { GarageTier, NearbyGarage } from '#/records/garages';

/** Someone who looks through the tiers has hardly moved meanwhile. */
const POSITION_HOLDS = 60_000;

const tiers: { rank: GarageTier; name: TextPair; purpose: TextPair }[] = [
  {
    rank: 3,
    name: { en: 'Digital', bn: 'ডিজিটাল' },
    purpose: { en: 'Torvana Digital Garages', bn: 'তোরভানা ডিজিটাল গ্যারেজ' },
  },
  {
    rank: 2,
    name: { en: 'Standard', bn: 'স্ট্যান্ডার্ড' },
    purpose: { en: 'Standard service', bn: 'স্ট্যান্ডার্ড সার্ভিস' },
  },
  {
    rank: 1,
    name: { en: 'Regular', bn: 'রেগুলার' },
    purpose: { en: 'For emergency need', bn: 'জরুরি প্রয়োজনে' },
  },
];

/** The garages around the user, one tier at a time. */
export function NearbyGarageList({ onLeave }: { onLeave: () => void }) {
  const { t } = useTexts();
  const [tier, setTier] = useState(tiers[0]!);
  return (
    <View style={{ minHeight: 400 }}>
      <Text style={styles.purpose}>* {t(tier.purpose)}</Text>
      <View role="tablist" style={styles.tabs}>
        {tiers.map((one) => (
          <Touchable
            key={one.rank}
            role="tab"
            aria-selected={one === tier}
            onPress={() => setTier(one)}
            style={[styles.tab, one === tier && { borderBottomColor: COLOR_PRIMARY }]}
          >
            <Text style={sharedStyles.mediumSemiBoldText}>{t(one.name)}</Text>
          </Touchable>
        ))}
      </View>
      <Garages rank={tier.rank} onLeave={onLeave} />
    </View>
  );
}

function Garages({ rank, onLeave }: { rank: GarageTier; onLeave: () => void }) {
  const { t } = useTexts();
  const position = useQuery({ queryKey: ['position'], queryFn: getLocation, staleTime: POSITION_HOLDS });
  const { latitude = 0, longitude = 0 } = position.data?.coords ?? {};
  const garages = useRead(
    ApiEndpoints.GET_NEARBY_GARAGES,
    { currentLat: latitude, currentLong: longitude, rank },
    { when: !!position.data },
  );
  const list = garages.data?.GetNearestGarage_ResultList ?? [];

  if (position.isFetching || garages.isLoading) return <Loader />;
  if (position.isError)
    return (
      <Notice
        icon="map-marker-off-outline"
        text={t({
          en: 'Turn on location to see the garages near you',
          bn: 'কাছাকাছি গ্যারেজ দেখতে লোকেশন চালু করুন',
        })}
        action={t('ui:tryAgain')}
        onPress={position.refetch}
      />
    );
  if (garages.isError && !list.length) return <Failed error={garages.error} onRetry={garages.refetch} />;
  if (!list.length) return <Notice icon="office-building-outline" text={t('garage:garage_not_found')} />;
  return list.map((garage, index) => (
    <NearbyGarageRow
      key={garage.Id}
      garage={garage}
      rank={rank}
      shaded={index % 2 === 1}
      onPress={() => {
        onLeave();
        navigate('garageProile', { title: garage.Name, id: garage.Id });
      }}
    />
  ));
}

interface RowProps {
  garage: NearbyGarage;
  rank: GarageTier;
  shaded: boolean;
  onPress: () => void;
}

function NearbyGarageRow({ garage, rank, shaded, onPress }: RowProps) {
  const { t } = useTexts();
  const { Name, Address, Distance, GaragePic } = garage;
  const km = Math.floor(Distance);
  return (
    <Touchable onPress={onPress} style={[styles.row, shaded && { backgroundColor: COLOR_GRAY_100 }]}>
      <Image source={GaragePic ? { uri: GaragePic } : imageRegistry.garage[rank]} style={styles.picture} />
      <View style={sharedStyles.flex}>
        <Text numberOfLines={2} style={sharedStyles.mediumSemiBoldText}>
          {Name}
        </Text>
        {!!Address && (
          <Text numberOfLines={2} style={[sharedStyles.smallText, sharedStyles.subText]}>
            {Address}
          </Text>
        )}
        {km > 0 && (
          <Text style={sharedStyles.smallText}>{t({ en: `${km}KM Away`, bn: `${BengaliDigits(km)} কিমি দূরে` })}</Text>
        )}
      </View>
      <Icon name="chevron-right" color={COLOR_GRAY} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  purpose: {
    ...sharedStyles.mediumSemiBoldText,
    padding: CONTENT_SPACING / 2,
    paddingHorizontal: CONTENT_SPACING,
    color: COLOR_WHITE,
    backgroundColor: COLOR_PRIMARY,
  },
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: COLOR_BORDER },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, padding: CONTENT_SPACING },
  picture: { width: 30, height: 30, resizeMode: 'contain' },
});
