/*
 * Lists the garages near the user for the tier whose tab is selected. The caller holds the tier: a
 * press on a tab goes out through `onTier` and takes effect when it comes back as `tier`. That
 * value selects the tab, is the rank the garages are read by, and is the key of the list.
 */
import { View } from 'react-native';
import { useNearbyGarages } from '#/api/garages';
import { sharedStyles } from '#/components/basics/styles';
import { Tabs } from '#/components/choices/Tabs';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { GarageTier, NearbyGarage } from '#/records/garages';
import { GarageRow } from './GarageRow';
import { LoadedList } from './LoadedList';

/**
 * `as const` keeps the values as the literals 3, 2 and 1 instead of any number, so that they can
 * pass as a tier.
 */
const tiers = [
  { value: 3, label: { en: 'Digital', bn: 'ডিজিটাল' } },
  { value: 2, label: 'garage:standard' },
  { value: 1, label: 'garage:regular' },
] as const;

interface Props {
  tier: GarageTier;
  onTier: (tier: GarageTier) => void;
  /** Called when a garage is opened. */
  onLeave?: () => void;
}

/** The garages around the user, one tier at a time. */
export const NearbyGarages = ({ tier, onTier, onLeave }: Props) => (
  <View style={{ flexShrink: 1, flexGrow: 1, minHeight: 400 }}>
    <Tabs tabs={tiers} selected={tier} onChange={onTier} />
    <Garages key={tier} rank={tier} onLeave={onLeave} />
  </View>
);

/**
 * Its key makes it mount anew for each tier, so neither the scroll position nor the end LoadedList
 * has noted carries over.
 */
function Garages({ rank, onLeave }: { rank: GarageTier; onLeave?: () => void }) {
  const { t } = useTexts();
  const found = useNearbyGarages(rank);
  // Stands below the hooks, which must run in the same order on each render.
  if (found.isLost)
    return (
      <Notice
        icon="map-marker-off-outline"
        text={t({
          en: 'Turn on location to see the garages near you',
          bn: 'কাছাকাছি গ্যারেজ দেখতে লোকেশন চালু করুন',
        })}
        action={t('ui:tryAgain')}
        onPress={found.refetch}
      />
    );
  // The zero padding replaces LoadedList's own, since GarageRow brings its padding with it;
  // without a gap the shaded rows, at index 1, 3 and so on, touch their neighbours.
  return (
    <LoadedList
      from={found}
      rows={found.garages}
      keyOf={({ Id }) => Id}
      empty={<Notice icon="office-building-outline" text={t('garage:garage_not_found')} />}
      style={sharedStyles.flex}
      contentContainerStyle={{ padding: 0 }}
      gap={0}
    >
      {(garage, index) => <Nearby garage={garage} rank={rank} shaded={index % 2 === 1} onLeave={onLeave} />}
    </LoadedList>
  );
}

interface NearbyProps {
  garage: NearbyGarage;
  rank: GarageTier;
  shaded: boolean;
  onLeave?: () => void;
}

/**
 * The spread passes on the rating and distance under their own names; the fields after it are
 * renamed for GarageRow. `rankValue` is the tier asked for, and picks the picture when the garage
 * has none.
 */
const Nearby = ({ garage, rank, shaded, onLeave }: NearbyProps) => (
  <GarageRow
    garage={{ ...garage, label: garage.Name, address: garage.Address, rankValue: rank }}
    picture={garage.GaragePic}
    shaded={shaded}
    onPress={() => {
      onLeave?.();
      navigate('garageProile', { title: garage.Name, id: garage.Id });
    }}
  />
);
