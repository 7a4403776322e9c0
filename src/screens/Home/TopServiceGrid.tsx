/*
 * Shows the top services as a grid of tiles, with a last tile and the heading both leading to a
 * sheet of all groups. The tiles come from a read, whereas the last one stands outside Loaded and
 * so is there during loading and after a failure too. A service tile turns its record into what
 * openService expects; the sheet closes itself through the same close that its groups call on
 * leaving.
 */
import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { withAccount } from '#/components/page/GuestGate';
import { lazy } from '#/components/page/lazy';
import { Loaded } from '#/components/page/Loaded';
import { openService } from '#/components/page/openService';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import type { HomePageTopService } from '#/records/home';
import { serviceIds } from '#/records/services';
import { SearchButton } from './SearchButton';
import { Section } from './Section';

/**
 * Needed only in the sheet, so its import is left to lazy.
 */
const ServiceGroups = lazy(() => import('./ServiceGroups'));

/** What is ordered most, and the ways to everything else. */
export function TopServiceGrid() {
  const { t } = useTexts();
  // The heading sets this directly, the last tile only through withAccount.
  const [isOpen, setOpen] = useState(false);
  const top = useRead(ApiEndpoints.GET_WIZARD_SERVICES, {}, { kept: true });
  const close = () => setOpen(false);
  return (
    <Section
      title={t({ en: 'Regular service', bn: 'রেগুলার সার্ভিস' })}
      onTitle={() => setOpen(true)}
      right={<SearchButton />}
    >
      <View style={styles.grid}>
        <Loaded slim from={top} waiting={<LoadingTiles />} noticeStyle={styles.failure}>
          {({ HomePageTopServices }) =>
            HomePageTopServices?.map((service) => <ServiceTile key={service.HomePageTopServiceId} service={service} />)
          }
        </Loaded>
        <Tile fills name={t({ en: 'More', bn: 'আরও' })} onPress={() => withAccount(() => setOpen(true))}>
          <Icon name="dots-vertical" size={32} color={COLOR_PRIMARY} />
        </Tile>
      </View>
      <TitledBottomSheet
        title={t({ en: 'SERVICE LIST', bn: 'সার্ভিসের তালিকা' })}
        visibility={isOpen}
        onRequestClose={close}
      >
        <View style={[sharedStyles.bgGray, sharedStyles.padding]}>
          <ServiceGroups onLeave={close} />
        </View>
      </TitledBottomSheet>
    </Section>
  );
}

/**
 * Seven placeholders and the last tile make 8 cells: two full lines of three and a third line that
 * the last tile fills up. Each is 94 + 8 = 102 high, the same as a real tile with its cell's
 * padding.
 */
const LoadingTiles = () =>
  Array.from({ length: 7 }, (_, index) => (
    <Skeleton key={index} style={[styles.cell, { height: TILE + GAP }]}>
      <Shimmer height={TILE} />
    </Skeleton>
  ));

function ServiceTile({ service }: { service: HomePageTopService }) {
  const { t } = useTexts();
  const {
    HomePageTopServiceId: Id,
    HomePageTopServiceName: bn,
    HomePageTopServiceEnglishName: en,
    HomePageTopServiceTapAction: action,
  } = service;
  // For refuelling the record's own names are passed on, for the others the tile's. The tile shows
  // bn and en in both cases.
  const names = Id === serviceIds.refuel ? service : { ServiceName: bn, EnglishName: en };
  const { ServiceName, EnglishName } = names;
  // The record has no count of children, so the action stands in for it: 'ShowServiceDetail' gives
  // 0, anything else 1, which says no more than that there are some.
  return (
    <Tile
      name={t({ bn, en })}
      onPress={() =>
        openService('tile', { Id, ServiceName, EnglishName, ChildCount: action === 'ShowServiceDetail' ? 0 : 1 })
      }
    >
      <Image source={{ uri: service.HomePageTopServiceIconUrl }} style={styles.picture} />
    </Tile>
  );
}

interface TileProps {
  name: string;
  /** Takes what is left of its line. */
  fills?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The later style wins: above a font scale of 1.4 the width goes from a third to a half, so two
 * tiles share a line; at exactly 1.4 there are still three. With fills the tile also grows into
 * what its line has left.
 */
function Tile({ name, fills, onPress, children }: TileProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.cell, fontScale > LARGE && { width: '50%' }, fills && { flexGrow: 1 }]}>
      <Touchable onPress={onPress} style={[sharedStyles.card, styles.tile]}>
        <View style={styles.sign}>{children}</View>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </Touchable>
    </View>
  );
}

/** Texts so large that their words need two tiles' room. */
const LARGE = 1.4;
/**
 * A least height, not a fixed one: a name on two large lines may make the tile taller.
 */
const TILE = 94;
/**
 * Half of it pads each side of a cell, so neighbours stand 4 + 4 = 8 apart. The grid takes those 4
 * off its own padding, which puts the outer tiles exactly CONTENT_SPACING from the edge.
 */
const GAP = 8;

/**
 * The failure notice asks for 90 percent of the line, so the last tile no longer fits beside it
 * and wraps below.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: CONTENT_SPACING - GAP / 2 },
  failure: { ...sharedStyles.card, flexBasis: '90%', flexGrow: 1, margin: GAP / 2 },
  cell: { width: `${100 / 3}%`, padding: GAP / 2 },
  tile: { flex: 1, minHeight: TILE, alignItems: 'center', padding: 6 },
  sign: { height: 42, justifyContent: 'center' },
  picture: { width: 48, height: 40, resizeMode: 'contain' },
  name: { ...sharedStyles.smallText, lineHeight: 17, marginTop: 4, textAlign: 'center' },
});
