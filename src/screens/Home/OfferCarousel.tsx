/*
 * Shows the offers as a turning carousel on the home, or nothing when there are none and no
 * loading was ever seen. The read from useOffers decides between placeholder, notice and cards,
 * while isPlaced remembers that room was taken.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY, COLOR_TURQUOISE_50 } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Carousel, LoadingCarousel } from '#/components/lists/Carousel';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { openOffer } from '#/components/page/openService';
import { useTexts } from '#/i18n/texts';
import { offerTexts, type OfferRecord } from '#/records/home';
import { Section } from './Section';
import { noOffers, useOffers } from './useOffers';

/**
 * Shared by the three carousels below, so that the section keeps its proportions when one replaces
 * another.
 */
const RATIO = 0.34;

export function OfferCarousel() {
  const { t } = useTexts();
  const read = useOffers();
  const { offers, isLoading } = read;
  // Once its place was kept, nothing below moves up again because there are none.
  const [isPlaced, setPlaced] = useState(false);
  // Setting state while rendering makes React render again at once; the !isPlaced check ends that
  // after one round. With no offers, a read that is still loading leads to the notice later, but
  // one that is already finished at the first render leads to null.
  if (isLoading && !isPlaced) setPlaced(true);
  if (!offers.length && !isPlaced) return null;
  return (
    <Section title={t('home:offer')}>
      {isLoading ? (
        <LoadingCarousel ratio={RATIO} />
      ) : !offers.length ? (
        <Carousel slides={['none']} keyOf={String} ratio={RATIO}>
          {() => (
            <Loaded slim from={read} noticeStyle={styles.none}>
              {() => <Notice slim icon="tag" text={t(noOffers)} style={styles.none} />}
            </Loaded>
          )}
        </Carousel>
      ) : (
        <Carousel slides={offers} keyOf={({ Id }) => Id} ratio={RATIO} turns>
          {(offer) => <OfferCard offer={offer} />}
        </Carousel>
      )}
    </Section>
  );
}

/**
 * Each text is held to one line, since the carousel's ratio and not the text sets the card's
 * height.
 */
function OfferCard({ offer }: { offer: OfferRecord }) {
  const { t } = useTexts();
  const { title, subtitle, heading } = offerTexts(offer);
  return (
    <Touchable onPress={() => openOffer(offer)} style={styles.card}>
      <View style={[sharedStyles.flex, styles.texts]}>
        <Text numberOfLines={1} style={sharedStyles.largeBoldText}>
          {t(title)}
        </Text>
        <Text numberOfLines={1}>{t(subtitle)}</Text>
        <Text numberOfLines={1} style={[sharedStyles.defaultBoldText, sharedStyles.textBrand]}>
          {t(heading)}
        </Text>
      </View>
      <Image source={{ uri: offer.ImageUrl }} style={styles.picture} />
    </Touchable>
  );
}

/**
 * The style none serves both the failure and the empty notice, and its flex fills the slide like a
 * card would.
 */
const styles = StyleSheet.create({
  none: { ...sharedStyles.card, flex: 1 },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: COLOR_PRIMARY,
    borderRadius: RADIUS.card,
    backgroundColor: COLOR_TURQUOISE_50,
  },
  texts: { paddingLeft: CONTENT_SPACING, paddingTop: 4, paddingBottom: CONTENT_SPACING },
  picture: { width: '38%', height: 'auto', alignSelf: 'stretch', marginVertical: 6, resizeMode: 'contain' },
});
