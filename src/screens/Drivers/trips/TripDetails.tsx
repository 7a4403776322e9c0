/*
 * Shows the figures of one trip, which comes whole in the navigation's parameters and isn't read
 * again here. rowsOf turns the record into labelled rows and leaves out what is unknown or not
 * worth a word, and the screen draws them under the score. Below them stand up to two ways onward,
 * to the evidence and to the map. The map's way needs both a route in the trip and an answer from
 * the server that maps may be shown.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_PRIMARY, COLOR_YELLOW } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { ScoreRing } from '#/components/basics/ScoreRing';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Notice } from '#/components/page/Notice';
import { Scroller } from '#/components/page/Scroller';
import { useTexts, type TextKey } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { TripRecord } from '#/records/monitoring';
import { tripLength } from './tripLength';
import { tripStart } from './TripRow';

/** A trip in figures, and the ways to its road and its clips. */
export default function TripDetails() {
  const { t } = useTexts();
  const { trip, driverPhone } = useParams('TripDetails');
  // Asked only if the trip has a route, as there would be nothing to draw otherwise. It stands
  // before the early return because hooks must run in every render, and so the trip may still be
  // missing here.
  const { data: maps } = useRead(ApiEndpoints.IS_MAP_SHOWN, { driverPhone }, { when: !!trip?.routeString });
  if (!trip) return <Notice text="No Trip Details found" />;
  // A running trip leads to the evidence even when it has none so far, because that screen is
  // where a new clip can be asked for.
  const { id: tripId, isRunning, RecordVideo } = trip;
  return (
    <Scroller contentContainerStyle={styles.page}>
      <View style={styles.score}>
        <ScoreRing score={trip.tripscore} size={100} />
      </View>
      {rowsOf(trip).map(([label, value, isWarning]) => (
        <View key={label} style={styles.row}>
          <Text style={sharedStyles.mediumBoldText}>{t(label)}:</Text>
          <Text style={[sharedStyles.mediumText, { flexShrink: 1 }]}>{value}</Text>
          {isWarning && <Icon name="alert" size={20} color={COLOR_YELLOW} />}
        </View>
      ))}
      <View style={styles.ways}>
        {(trip.HasEvidence === 1 || isRunning) && (
          <Way
            icon="video"
            text={t({ en: 'See Evidence', bn: 'এভিডেন্স দেখুন' })}
            onPress={() =>
              navigate('tripEvidence', { tripId, driverPhone, isRunning, RecordVideo: RecordVideo ?? undefined })
            }
          />
        )}
        {!!trip.routeString && !!maps?.isMapShow && (
          <Way
            icon="map"
            text={t({ en: 'Show map', bn: 'ম্যাপ দেখুন' })}
            onPress={() => navigate('TripMap', { trip, driverPhone })}
          />
        )}
      </View>
    </Scroller>
  );
}

/**
 * The label is also the key of the drawn row, so no two rows of a trip may share one. A warning
 * adds the yellow sign behind the value.
 */
type Row = [label: TextKey, value: ReactNode, isWarning?: boolean];

/**
 * Zero counts as known: a trip with 0 moments of drowsiness still gets its row, which a plain
 * truth test would drop.
 */
const isKnown = (value: number | null | undefined): value is number => typeof value === 'number';

/** What is known of the trip; what is as it should be needs no word. */
function rowsOf(trip: TripRecord): Row[] {
  // The rows differ in what they leave out. A missing number of passengers is shown as 0, but a
  // speedbreaker count of 0 gives no row. A distance of 0.4 reads "< 1 km" and 12 reads "12 km". A
  // face seen for 85 % of the time gets a row with a warning, while 90 % gets none.
  const { maxSpeed, numMaxSpeed, Distance, FaceAvailablePercentage: face, SpeedbreakerCount } = trip;
  const length = tripLength(trip.triplength);
  const rows: (Row | false)[] = [
    ['trip_details:trip_starts', tripStart(trip)],
    !!length && ['trip_details:trip_length', length],
    isKnown(trip.numDrowsiness) && ['trip_details:num_of_drowsiness', trip.numDrowsiness],
    ['trip_details:num_of_passenger', trip.numPassenger ?? 0],
    isKnown(maxSpeed) && ['trip_details:max_speed', `${maxSpeed} km/h`],
    isKnown(numMaxSpeed) && ['trip_details:max_speed_count', numMaxSpeed],
    isKnown(Distance) && ['trip_details:distance', `${Distance < 1 ? '< 1' : Distance} km`],
    isKnown(face) && face < 90 && ['trip_details:face_detection', `${face} %`, true],
    !!SpeedbreakerCount && ['trip_details:seedbreaker', SpeedbreakerCount, true],
  ];
  // Takes out the false entries and keeps the order of the others, which is the order on the
  // screen.
  return rows.filter((row) => !!row);
}

const Way = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={[sharedStyles.row, sharedStyles.card, sharedStyles.flex, styles.way]}>
    <Icon name={icon} />
    <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText, sharedStyles.flex]}>{text}</Text>
    <Icon name="chevron-right" color={COLOR_PRIMARY} />
  </Touchable>
);

const styles = StyleSheet.create({
  page: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  score: { alignItems: 'center', marginBottom: CONTENT_SPACING },
  row: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2 },
  /** Equally high, also where one text takes two lines. */
  ways: { flexDirection: 'row', gap: CONTENT_SPACING },
  way: { gap: 6, paddingHorizontal: 10 },
});
