/*
 * Lists a driver's recorded trips page by page, under a panel with the average score and one
 * button. Which button it is depends on the record: a payment that is due comes first, and only a
 * paid plan whose map is available, or still being asked about, offers to follow the driver. The
 * score comes with the first page of trips, while the map is a question of its own. The panel
 * holds places for both while they are read, and is left out when it would be empty. The screen's
 * title and header button are set from here too.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePages, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PayButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { ScoreRing } from '#/components/basics/ScoreRing';
import { CONTENT_SPACING, FontName, sharedStyles } from '#/components/basics/styles';
import { ListSkeleton } from '#/components/lists/ListSkeleton';
import { LoadedList } from '#/components/lists/LoadedList';
import { DriverApp } from '#/components/page/DriverApp';
import { HeaderButton } from '#/components/page/HeaderButtons';
import { Notice } from '#/components/page/Notice';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams, useScreen } from '#/navigation';
import type { DriverRecord } from '#/records/drivers';
import { OneDriver } from '../OneDriver';
import { FollowButton } from './FollowButton';
import { TripRow } from './TripRow';

/** What the monitoring has recorded of a driver. */
export default function Trips() {
  const { driverId } = useParams('trips');
  return <OneDriver id={driverId}>{(driver) => <TripsOf driver={driver} />}</OneDriver>;
}

const PAGE = 10;

function TripsOf({ driver }: { driver: DriverRecord }) {
  const { t } = useTexts();
  const screen = useScreen();
  const { Id: driverId, Phone: driverPhone, SteadixExpiryDate, SteadixPaymentPending: isUnpaid } = driver;
  // Pages hold 10 trips each. An answer without a total counts as Infinity, so a missing total is
  // never taken for the end of the list.
  const trips = usePages(
    ApiEndpoints.GET_STEADIX_TRIP_LIST_PAGINATED,
    (pageNumber) => ({ driverPhone, pageNumber, rowspPage: PAGE }),
    ({ triplist }) => triplist,
    { totalOf: ({ totalTrip = Infinity }) => totalTrip },
  );
  // Falls back to 0 both before the first page and when no score is given. A 0 draws no ring, and
  // once the reading is over its row goes as well.
  const score = trips.first?.userAverageScore ?? 0;
  /** Its place is kept while it is read, or it would push everything away under the thumb. */
  const hasScore = !!score || trips.isLoading;
  /** The monitoring is paid first; then its driver can be followed. */
  const unpaid = isUnpaid && driver.SteadixRequestId;
  // An unpaid plan can't be followed even if it has no request id to pay for; in that case neither
  // button is shown.
  const isFollowed = !isUnpaid && !!driver.SteadixSubscriptionPlan;
  // Not asked at all for a driver who can't be followed. FollowButton writes what it finds out
  // into this same answer, so the button can disappear here after a tap.
  const maps = useRead(ApiEndpoints.IS_MAP_SHOWN, { driverPhone }, { when: isFollowed });
  // Its button is there while that is asked, or it would push the trips away under the thumb.
  const canFollow = isFollowed && (maps.data ? !!maps.data.isMapShow : maps.isFetching);

  const until = paperDay(SteadixExpiryDate ?? '');
  const title = t('driver:view_trips');
  // Stays empty if there is no date, and the plain title is used instead.
  const dated = until && t({ en: `${title} (Valid till ${until})`, bn: `${title} (${until} পর্যন্ত)` });
  const invite = t({ en: 'Plan and invitations', bn: 'প্ল্যান ও ইনভাইটেশন' });
  // A layout effect sets the header before the screen is painted, so the title doesn't change
  // before the eyes. The texts are compared by value, so a render that leaves them as they are
  // doesn't set the header again.
  useLayoutEffect(() => {
    screen.setOptions({
      title: dated || title,
      headerTitleStyle: styles.title,
      headerRight: () => (
        <HeaderButton icon="share-variant" label={invite} onPress={() => navigate('tripOption', { driverId })} />
      ),
    });
  }, [screen, dated, title, invite, driverId]);

  return (
    <LoadedList
      from={trips}
      rows={trips.rows}
      keyOf={({ id }) => id}
      style={sharedStyles.bgGray}
      waiting={<ListSkeleton />}
      header={
        hasScore || unpaid || canFollow ? (
          <View style={[sharedStyles.card, styles.panel]}>
            {hasScore && (
              <View style={[sharedStyles.flexRow, styles.score]}>
                <Heading style={sharedStyles.flex}>Driving Score</Heading>
                {!!score && <ScoreRing whole score={score} size={RING} />}
              </View>
            )}
            {(unpaid || canFollow) && (
              <View style={sharedStyles.flexRow}>
                {unpaid ? (
                  <PayButton
                    icon="wallet"
                    text={t('orders:payNow')}
                    onPress={() => navigate('Payment_Selector', { id: unpaid })}
                  />
                ) : (
                  <FollowButton driver={driver} isAsked={!maps.data} />
                )}
              </View>
            )}
          </View>
        ) : undefined
      }
      empty={
        <>
          <Notice icon="steering-off" text={t({ en: 'No trip found', bn: 'কোন ট্রিপ নেই' })} />
          <DriverApp />
        </>
      }
    >
      {(trip) => <TripRow trip={trip} driverPhone={driverPhone} />}
    </LoadedList>
  );
}

/**
 * Both the size of the ring and the least height of its row, so nothing moves when the score
 * arrives. It must stand above the styles, which read it as soon as the module loads.
 */
const RING = 65;

const styles = StyleSheet.create({
  /** Smaller than elsewhere, or small phones cut off the year. */
  title: { fontFamily: FontName, fontWeight: '500', fontSize: 15 },
  panel: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  score: { gap: CONTENT_SPACING, minHeight: RING },
});
