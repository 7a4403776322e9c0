import { useState } from 'react';
import { View, type ImageSourcePropType } from 'react-native';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { Footer } from '#/components/page/Footer';
import { useTexts, type TextPair } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { RouteParams } from '#/navigation/params';
import { useNow } from '#/state/clock';
import { CancelQuestion } from './CancelQuestion';
import { MatchMap } from './MatchMap';
import { somebody } from './people';
import { Person } from './Person';

/** Who or what was found for the customer. */
export interface Found {
  name: string;
  phone: string;
  /** Whose number it is, if not his own. */
  phoneLabel?: string;
  picture: ImageSourcePropType;
  address?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  isVerified?: boolean;
  score?: number | null;
  license?: string | null;
}

interface Props {
  found: Found;
  /** Where the trip is shown that was agreed on by phone. */
  trip?: RouteParams['ConfirmTrip'];
  /** For days, or every week: it can be ended at any time. */
  isForDays?: boolean;
  /** What else he should know before he cancels. */
  aboutCancel?: TextPair;
  cancel: () => void;
  isCancelling?: boolean;
}

/** In milliseconds: how long the customer can think better of it. */
const CAN_CANCEL_FOR = 180_000;

/** Shows the customer whom he waits for, and lets him call or, for a while, cancel. */
export function FoundPage({ found, trip, isForDays, aboutCancel, cancel, isCancelling }: Props) {
  const { t } = useTexts();
  const { name, phone, phoneLabel = t('edit_profile:phone'), address, latitude, longitude, picture } = found;
  const [start] = useState(() => Date.now());
  const isLate = useNow(() => !isForDays && Date.now() - start >= CAN_CANCEL_FOR);
  const [asks, setAsking] = useState(false);
  const close = () => setAsking(false);
  return (
    <View style={sharedStyles.mainContainer}>
      <MatchMap
        name={name}
        latitude={latitude}
        longitude={longitude}
        picture={picture}
        ownPicture={somebody}
        facts={{ [t('edit_profile:name')]: name, [t('edit_profile:address')]: address, [phoneLabel]: phone }}
        details={<Person {...found} name={null} />}
      />
      <Footer>
        <NeutralButton text={t('alert:cancel')} disabled={isLate} onPress={() => setAsking(true)} />
        <PositiveButton
          text={t('alert:call')}
          showNextIcon
          onPress={() => navigate('ConfirmTrip', trip ?? { name, phone })}
        />
      </Footer>
      <CancelQuestion
        visibility={asks}
        onRequestClose={close}
        more={aboutCancel}
        isForDays={isForDays}
        cancel={cancel}
        isCancelling={isCancelling}
      />
    </View>
  );
}
