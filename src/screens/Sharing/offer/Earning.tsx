/*
 * Lists four kinds of things to share below a moving picture, and asks in an overlay which one of
 * somebody's own is meant. The chosen kind is the only state: a press on a card sets it, which
 * opens the overlay, and closing clears it. OwnDrivers or OwnVehicles fills the overlay and gets
 * the same close as onLeave.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { Screen } from '#/components/page/Screen';
import { Scroller } from '#/components/page/Scroller';
import { TitledOverlay } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { goBack } from '#/navigation';
import { resourceIds, type OfferedKind } from '#/records/resources';
import { kinds } from '../kinds';
import { EarningArt } from './EarningArt';
import { offerNames } from './names';
import { offered } from './offered';
import { OwnDrivers, OwnVehicles } from './OwnResources';

const { DRIVER, VEHICLE, PARKING, BODY_SHARE } = resourceIds;

/** What somebody has that others need: a press asks which one he wants to share. */
export default function Earning() {
  const { t } = useTexts();
  // Undefined means that the overlay is closed, so there is no separate flag that could disagree
  // with the choice.
  const [kind, setKind] = useState<OfferedKind>();
  // Handed to the overlay and to the lists alike, so that either way of leaving resets the choice.
  // Otherwise the overlay would still be open on coming back to this page.
  const close = () => setKind(undefined);
  // Only DRIVER leads to the list of drivers. The three other kinds, parking and body share
  // included, ask for a vehicle under the same title. While nothing is chosen, the overlay has no
  // content.
  return (
    <Screen>
      <Scroller>
        <EarningArt />
        <View style={styles.close}>
          <HeaderCloseButton onPress={goBack} color={COLOR_PRIMARY} />
        </View>
        <View style={styles.cards}>
          <Heading style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
            {t({ en: 'Earn Money From Sharing Resources', bn: 'শেয়ার করে আয় করুন' })}
          </Heading>
          {([DRIVER, VEHICLE, PARKING, BODY_SHARE] as const).map((one) => (
            <Touchable
              key={one}
              aria-haspopup="dialog"
              onPress={() => setKind(one)}
              style={[sharedStyles.row, sharedStyles.card]}
            >
              <Image source={kinds[one].picture} style={styles.icon} />
              <View style={sharedStyles.flex}>
                <Text style={sharedStyles.mediumBoldText}>{t(offerNames[one])}</Text>
                <Text style={sharedStyles.subText}>{t(offered[one].earns)}</Text>
              </View>
              <Chevron />
            </Touchable>
          ))}
        </View>
      </Scroller>
      <TitledOverlay
        place="bottom"
        title={kind === DRIVER ? t('driver:select') : t('vehicle:select_vehicle')}
        visibility={!!kind}
        onRequestClose={close}
      >
        {kind === DRIVER ? (
          <OwnDrivers kind={kind} onLeave={close} />
        ) : (
          kind && <OwnVehicles kind={kind} onLeave={close} />
        )}
      </TitledOverlay>
    </Screen>
  );
}

/**
 * The close button is taken out of the layout, so it lies over the picture's top right corner
 * without pushing the cards down.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', top: 0, right: 0 },
  cards: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  icon: { width: 32, height: 32, resizeMode: 'contain' },
});
