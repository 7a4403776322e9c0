import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_BORDER } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Footer } from '#/components/page/Footer';
import { Scroller } from '#/components/page/Scroller';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { finish } from '#/navigation';
import { endRequest, type OpenTrip } from '#/state/openTrip';
import { ValueLine } from '../ValueLine';
import { useLeaveTrip } from './useLeaveTrip';
import { useShownTrip } from './useShownTrip';
import { useTripLog } from './useTripLog';

/** In taka; the same for every trip. */
const FARE = 500;
const FEE = 50;

/** What the customer pays for the trip that has just ended. */
export default function TripSummary() {
  const trip = useShownTrip();
  return trip && <Summary trip={trip} />;
}

function Summary({ trip: { request, log, duration } }: { trip: OpenTrip }) {
  const { t } = useTexts();
  const { pay, isPending } = useTripLog(request.CustomerPhone);
  const question = useLeaveTrip();
  const start = log?.startedAt ?? '';

  async function markPaid() {
    try {
      await pay(log!.id);
    } catch {
      return;
    }
    finish({ message: t('driver:payment_success') });
    await endRequest(request);
  }

  return (
    <View style={sharedStyles.mainContainer}>
      <Scroller contentContainerStyle={sharedStyles.padding}>
        <Text style={[sharedStyles.centeredText, sharedStyles.textBrand, { fontSize: 50, margin: CONTENT_SPACING }]}>
          BDT {FARE - FEE}
        </Text>
        <ValueLine label="Time Requested" value={paperDay(start, 'hh:mm A')} />
        <ValueLine label="Date" value={paperDay(start, 'MMM Do YY')} />
        <ValueLine label="Duration" value={duration} />
        <Line />
        <ValueLine label="Fare" value={`BDT ${FARE}`} />
        <ValueLine label="Torvana Fee" value={`-BDT ${FEE}`} />
        <Line />
      </Scroller>
      <Footer>
        <PositiveButton text={t('driver:paid_cash')} isLoading={isPending} onPress={markPaid} />
      </Footer>
      {question}
    </View>
  );
}

const Line = () => <View style={{ height: 1, marginVertical: CONTENT_SPACING, backgroundColor: COLOR_BORDER }} />;
