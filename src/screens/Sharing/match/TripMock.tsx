/*
 * Plays through a match with sample people, one box at a time. A single state in `TripMock` names
 * the open box: confirming an offer of a driver puts the name of a trip box there, and closing a
 * box empties it, so that nothing is drawn. `Offer` frames something to confirm, and `Trip` takes
 * its body and buttons from `useOwnTrip`.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { Pulse } from '#/components/basics/Pulse';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TitledModal } from '#/components/page/TitledModal';
import { useTexts, type AppText } from '#/i18n/texts';
import { goHome } from '#/navigation';
import type { MockName } from '#/navigation/params/sharing';
import { sampleDriver, somebody } from './people';
import { Person } from './Person';
import { useOwnTrip } from './useOwnTrip';

interface BoxProps {
  title: AppText;
  onClose: () => void;
}

/** Something to confirm. */
function Offer({ title, onClose, onConfirm, children }: BoxProps & { onConfirm?: () => void; children: ReactNode }) {
  const { t } = useTexts();
  // The two ways out differ: closing only removes the box and leaves the user on the page beneath,
  // whereas the cancel button goes home.
  return (
    <TitledModal
      visibility
      title={t(title)}
      onRequestClose={onClose}
      footer={
        <>
          <NeutralButton text={t('alert:cancel')} onPress={goHome} />
          <PositiveButton text={t('alert:confirm_btn')} showNextIcon onPress={onConfirm} />
        </>
      }
    >
      <View style={sharedStyles.padding}>{children}</View>
    </TitledModal>
  );
}

function Trip({ title, onClose }: BoxProps) {
  const { t } = useTexts();
  const { name, phone, picture, score } = sampleDriver;
  // The closing of the box goes along as the second argument, which the full page in `ConfirmTrip`
  // leaves out.
  const { body, buttons } = useOwnTrip({ name, phone, picture, score }, onClose);
  return (
    <TitledModal visibility title={t(title)} onRequestClose={onClose} footer={buttons}>
      <View style={sharedStyles.padding}>{body}</View>
    </TitledModal>
  );
}

/** A demonstration of how a match could go on in boxes over the search. Nothing of it is there before it is shown. */
export function TripMock({ first }: { first: MockName | undefined }) {
  // `first` counts only when the component mounts. Passing another name later doesn't open another
  // box, so whoever wants to start again has to mount it anew, for example with a new `key`.
  const [name, show] = useState(first);
  const onClose = () => show(undefined);
  switch (name) {
    // From here confirming leads to 'TripControlMock', while 'VehicleDriverFoundMock' leads to
    // 'ConfirmTripMock'. Those two trip boxes differ in nothing but their title.
    case 'DriverInfoMock':
      return (
        <Offer title="driver:title" onClose={onClose} onConfirm={() => show('TripControlMock')}>
          <Person {...sampleDriver} />
        </Offer>
      );
    case 'VehicleDriverFoundMock':
      return (
        <Offer
          title={{ en: 'Driver Found', bn: 'ড্রাইভার পাওয়া গেছে' }}
          onClose={onClose}
          onConfirm={() => show('ConfirmTripMock')}
        >
          <Person {...sampleDriver} />
        </Offer>
      );
    case 'TripControlMock':
      return <Trip title="add_service:trip" onClose={onClose} />;
    case 'ConfirmTripMock':
      return <Trip title={{ en: 'Confirm Trip', bn: 'ট্রিপ কনফার্ম করুন' }} onClose={onClose} />;
    case 'TripRequestMock':
      return (
        <Offer title="add_service:trip_request" onClose={onClose}>
          <View style={sharedStyles.centered}>
            <Pulse picture={somebody} />
            <Text style={sharedStyles.mediumBoldText}>রবিবার দুপুর ২টা - ৬টা</Text>
          </View>
        </Offer>
      );
    // The closed state has a case of its own and there is no default, so a new `MockName` needs
    // its own case to be drawn.
    case undefined:
      return null;
  }
}
