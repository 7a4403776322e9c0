import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useNow } from '#/state/clock';
import { secondsSince, tripTime } from './tripTime';

/** How long a trip has been under way since a moment of the wire. */
export function TripClock({ since }: { since: string }) {
  const seconds = useNow(() => secondsSince(since));
  return (
    <Text role="timer" style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
      {tripTime(seconds)}
    </Text>
  );
}
