/*
 * Draws one slide of the intro: a picture that fills the page, with the heading and the logo laid
 * over its top and, where the slide has a text for it, a button near the bottom. It holds no
 * state: the parent says which slide is in sight, how large it is and what the button does. The
 * language of the app picks between the two sets of texts in the entry.
 */
import { Image, StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import type { IntroSlideEntry } from './introSlides';

interface Props {
  item: IntroSlideEntry;
  /** It is the one in sight. */
  shown: boolean;
  /**
   * The room for the whole slide; the page inside keeps its own proportions and is centred in it.
   */
  dimensions: { width: number; height: number };
  learnMore: () => void;
}

export function IntroSlide({ item, shown, dimensions, learnMore }: Props) {
  const { isBn } = useTexts();
  // Stays undefined for a slide without such a text in the current language, and then no button is
  // drawn.
  const more = isBn ? item.subText : item.subTextEn;
  return (
    <View aria-hidden={!shown} style={[sharedStyles.centered, dimensions]}>
      <View style={styles.page}>
        <Image source={item.image} style={styles.picture} />
        <View style={styles.text}>
          <View role="heading">
            {(isBn ? item.text : item.textEN).map((line) => (
              <Text key={line} style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
                {line}
              </Text>
            ))}
          </View>
          <Image
            source={require('../../../assets/images/navbar/top_navbar/torvana_logo_green.png')}
            alt="Torvana"
            style={styles.logo}
          />
        </View>
        {more && (
          <Touchable onPress={learnMore} style={styles.more}>
            <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{more}</Text>
            <Icon name="chevron-right" size={20} color={COLOR_PRIMARY} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

/**
 * The heights inside the page are shares of it, so they scale along with the picture. On a page
 * 390 wide and 690 high, the text takes about 235 and the button stands about 62 above the bottom.
 */
const styles = StyleSheet.create({
  page: { width: '100%', maxHeight: '100%', aspectRatio: 390 / 690 },
  picture: { position: 'absolute', width: '100%', height: '100%', resizeMode: 'contain' },
  // The pictures leave this part of their height to the text.
  text: {
    height: '34%',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: CONTENT_SPACING / 2,
    paddingHorizontal: CONTENT_SPACING,
  },
  logo: { width: 112, height: 40, resizeMode: 'contain' },
  more: {
    position: 'absolute',
    bottom: '9%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: CONTENT_SPACING,
  },
});
