/*
 * Shows the offers in a prompt, as large cards that scroll sideways, and leads from a card to its
 * offer. The same read as in the carousel supplies them; while it has none, Loaded shows its state
 * or the notice in a single card. Closing by the cross leaves no trace, whereas the button below
 * stores that the prompt is no longer wanted.
 */
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { openOffer } from '#/components/page/openService';
import { PromptBox } from '#/components/page/PromptBox';
import { storage } from '#/device/storage';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import { offerTexts, type OfferRecord } from '#/records/home';
import { noOffers, useOffers } from './useOffers';

/** The offers side by side, over the dimmed screen below. */
export default function OfferModal() {
  const { t } = useTexts();
  // Whoever opens the modal can leave out the lasting choice by passing disableHideButton; the
  // cross remains in either case.
  const { disableHideButton } = useParams('OfferModal');
  const read = useOffers();
  // The write is not awaited, so the prompt closes at once. The flag is the text 'true', not a
  // boolean.
  const hide = () => {
    void storage.set('hideOfferPrompt', 'true');
    goBack();
  };
  return (
    <PromptBox title={t('home:offer')} style={styles.page}>
      <IconButton
        icon="close"
        label={t('ui:close')}
        disc={COLOR_WHITE}
        color={COLOR_PRIMARY}
        onPress={goBack}
        style={{ alignSelf: 'flex-end' }}
      />
      {read.offers.length ? (
        <ScrollView horizontal style={{ flexGrow: 0 }} contentContainerStyle={styles.cards}>
          {read.offers.map((offer) => (
            <OfferCard key={offer.Id} offer={offer} />
          ))}
        </ScrollView>
      ) : (
        <View style={[styles.card, sharedStyles.marginHorizontal]}>
          <Loaded from={read}>{() => <Notice icon="tag" text={t(noOffers)} />}</Loaded>
        </View>
      )}
      {!disableHideButton && (
        <Touchable onPress={hide} style={styles.hide}>
          <Text style={sharedStyles.mediumSemiBoldText}>{t({ en: "Don't show anymore", bn: 'আর দেখতে চাইনা' })}</Text>
        </Touchable>
      )}
    </PromptBox>
  );
}

function OfferCard({ offer }: { offer: OfferRecord }) {
  const { t } = useTexts();
  // The picture is a square. Where it is the card's widest part, the card measures the window's
  // width less 8 spacings, as its padding gives back 2. After the list's padding and one gap,
  // about 6 spacings of the next card stay in sight and show that there is more to scroll to.
  const size = useWindowDimensions().width - 10 * CONTENT_SPACING;
  // The heading needs a text in both languages to appear, the subtitle only one in the language
  // shown.
  const { title, subtitle, heading } = offerTexts(offer);
  // The modal has to go first: goBack leaves the topmost page, which after openOffer could be the
  // offer itself.
  const open = () => {
    goBack();
    openOffer(offer);
  };
  return (
    <View style={styles.card}>
      <Image source={{ uri: offer.ImageUrl }} style={{ width: size, height: size, resizeMode: 'contain' }} />
      {!!heading.bn && !!heading.en && (
        <View style={styles.heading}>
          <Icon name="tag" size={16} color={COLOR_WHITE} />
          <Text style={[sharedStyles.defaultBoldText, sharedStyles.textWhite]}>{t(heading)}</Text>
        </View>
      )}
      <Text style={[sharedStyles.largeBoldText, sharedStyles.touchableText]}>{t(title)}</Text>
      {!!t(subtitle) && <Text style={sharedStyles.mediumSemiBoldText}>{t(subtitle)}</Text>}
      <PositiveButton icon="gift" text={t({ en: offer.ButtonTitelEn, bn: offer.ButtonTitle })} onPress={open} />
    </View>
  );
}

/**
 * The heading lies over the picture's upper left corner, out of the column's flow, so a card
 * without one keeps its layout.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: CONTENT_SPACING },
  cards: { gap: CONTENT_SPACING, paddingHorizontal: CONTENT_SPACING },
  card: {
    gap: CONTENT_SPACING / 2,
    padding: CONTENT_SPACING,
    borderRadius: RADIUS.card,
    backgroundColor: COLOR_WHITE,
  },
  heading: {
    position: 'absolute',
    top: CONTENT_SPACING,
    left: CONTENT_SPACING,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
  hide: {
    alignSelf: 'center',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 2 * CONTENT_SPACING,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GRAY_100,
  },
});
