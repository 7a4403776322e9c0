/*
 * Draws one trip as a card with its score, start and length, and opens its details on a tap. A
 * trip that is still running also gets the beating dot beside its start. The start is written by
 * tripStart, which the details use as well, so both screens show it alike.
 */
import { StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { ScoreRing } from '#/components/basics/ScoreRing';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { paperDay } from '#/i18n/dates';
import { navigate } from '#/navigation';
import type { TripRecord } from '#/records/monitoring';
import { LiveDot } from './LiveDot';
import { tripLength } from './tripLength';

/** When a trip began, and whether it is under way. */
export const tripStart = ({ tripdatetime }: TripRecord) => paperDay(tripdatetime, 'MMM D, YYYY h:mm A');

/** A trip in a list. */
export function TripRow({ trip, driverPhone }: { trip: TripRecord; driverPhone: string }) {
  // The whole record goes along, not just its id: the details draw what they are given and don't
  // read the trip themselves.
  return (
    <Touchable onPress={() => navigate('TripDetails', { trip, driverPhone })} style={[sharedStyles.card, styles.row]}>
      <ScoreRing score={trip.tripscore} size={65} />
      <View style={sharedStyles.flex}>
        <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING / 2 }]}>
          <Text style={[sharedStyles.mediumSemiBoldText, { flexShrink: 1 }]}>{tripStart(trip)}</Text>
          {trip.isRunning && <LiveDot />}
        </View>
        <Text style={sharedStyles.subText}>{tripLength(trip.triplength)}</Text>
      </View>
      <Chevron />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, padding: 10 },
});
