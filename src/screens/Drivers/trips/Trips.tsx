import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePages, useRead, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { ScoreRing } from '#/components/basics/ScoreRing';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { ListSkeleton } from '#/components/lists/ListSkeleton';
import { LoadedList } from '#/components/lists/LoadedList';
import { DriverApp } from '#/components/page/DriverApp';
import { HeaderButton } from '#/components/page/HeaderButtons';
import { Notice } from '#/components/page/Notice';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams, useScreen } from '#/navigation';
import type { DriverRecord } from '#/records/drivers';
import { showToast } from '#/state/toast';
import { payNow } from '../monitoring/UnpaidOrder';
import { OneDriver } from '../OneDriver';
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
  const { Id: driverId, Phone: driverPhone, SteadixExpiryDate } = driver;
  const trips = usePages(
    ApiEndpoints.GET_STEADIX_TRIP_LIST_PAGINATED,
    (pageNumber) => ({ driverPhone, pageNumber, rowspPage: PAGE }),
    ({ triplist }) => triplist,
    { totalOf: ({ totalTrip = Infinity }) => totalTrip },
  );
  const score = trips.first?.userAverageScore ?? 0;

  const until = paperDay(SteadixExpiryDate ?? '');
  const title = t('driver:view_trips');
  const dated = until && t({ en: `${title} (Valid till ${until})`, bn: `${title} (${until} পর্যন্ত)` });
  const invite = t({ en: 'Plan and invitations', bn: 'প্ল্যান ও ইনভাইটেশন' });
  useLayoutEffect(() => {
    screen.setOptions({
      title: dated || title,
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
        trips.first || driver.SteadixPaymentPending ? (
          <View style={[sharedStyles.card, styles.panel]}>
            {!!score && (
              <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
                <Heading style={sharedStyles.flex}>Driving Score</Heading>
                <ScoreRing score={Math.floor(score)} size={65} />
              </View>
            )}
            <NextStep driver={driver} />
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

/** The monitoring is paid first; then the driver can be followed, if he shares where he is. */
function NextStep({ driver }: { driver: DriverRecord }) {
  const { t } = useTexts();
  const { Id, Name: name, Phone, IsLocationSharing, SteadixPaymentPending, SteadixRequestId } = driver;
  const { data } = useRead(ApiEndpoints.IS_MAP_SHOWN, { driverPhone: Phone });
  const request = useSend(ApiEndpoints.SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING);
  const look = useSend(ApiEndpoints.COUNT_MAP_SHOWN, [ApiEndpoints.IS_MAP_SHOWN]);

  function follow() {
    if (IsLocationSharing)
      look.mutate(
        { driverPhone: Phone },
        {
          onSuccess: ({ isMapShow }) =>
            isMapShow && navigate('driverLocation', { id: Phone, name, userType: 'driver' }),
        },
      );
    else request.mutate({ driverId: Id }, { onSuccess: () => showToast(t('driver:share_req'), 'success') });
  }

  if (SteadixPaymentPending)
    return (
      !!SteadixRequestId && (
        <View style={sharedStyles.flexRow}>
          <PositiveButton
            icon="wallet"
            text={t(payNow)}
            onPress={() => navigate('Payment_Selector', { id: SteadixRequestId })}
          />
        </View>
      )
    );
  return (
    !!driver.SteadixSubscriptionPlan &&
    !!data?.isMapShow && (
      <View style={sharedStyles.flexRow}>
        <PositiveButton
          icon="map-marker"
          text={t('driver_add:location')}
          isLoading={request.isPending || look.isPending}
          onPress={follow}
        />
      </View>
    )
  );
}

const styles = StyleSheet.create({ panel: { padding: CONTENT_SPACING, gap: CONTENT_SPACING } });
