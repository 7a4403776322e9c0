/*
 * Shows the introduction as slides to be swiped sideways, with a language choice and ways to close
 * or skip it. The list's scroll position is the source of the current page: swiping and the
 * buttons both move the list, and its scroll events set the page, from which the dots and the
 * round button are drawn. Each way out runs the same finish.
 */
import { useRef, useState } from 'react';
import { Dimensions, FlatList, Image, StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY, COLOR_TURQUOISE_100, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { LanguagePicker, languages } from '#/components/choices/LanguagePicker';
import { Screen } from '#/components/page/Screen';
import { TitledModal } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { hideIntro } from '#/state/session';
import { IntroSlide } from './IntroSlide';
import { introSlides } from './introSlides';

/**
 * The order counts: the splash page opens only after hideIntro has settled. Should that fail, the
 * navigation doesn't happen and the intro stays.
 */
async function finish() {
  await hideIntro();
  navigate('Splash_Screen');
}

export default function AppIntro() {
  const { t } = useTexts();
  // The window's until the page has been measured: the first slide doesn't wait for that.
  const [dimensions, setDimensions] = useState<{ width: number; height: number }>(() => Dimensions.get('window'));
  // The width of one slide, and the unit for both directions of the reckoning: getItemLayout turns
  // an index into an offset, onScroll an offset into an index. At a width of 400, slide 2 begins
  // at 800; an offset of 590 rounds to page 1 and one of 610 to page 2.
  const { width } = dimensions;
  const slider = useRef<FlatList>(null);
  // Counted from 0, and changed as soon as a slide is more than half in view, not when the
  // scrolling ends. The many scroll events in between set the same number again, which changes
  // nothing.
  const [page, setPage] = useState(0);
  // On the last slide the round button finishes. show(page + 1) would name an index beyond the
  // list there, which scrollToIndex doesn't accept.
  const isLast = page === introSlides.length - 1;
  // Moves the list and leaves page alone, which follows through onScroll. Only one slide is
  // rendered at first, so the jump relies on getItemLayout to know where the others lie. Before
  // the list is mounted the ref is null and nothing happens.
  const show = (index: number) => slider.current?.scrollToIndex({ index });

  // The list fills the box absolutely, and the two rows after it are drawn on top. extraData must
  // carry page: the list doesn't render its items again for a change outside its props, and the
  // slides would keep an old shown value.
  return (
    <Screen>
      <View
        onLayout={({ nativeEvent: { layout } }) => setDimensions({ width: layout.width, height: layout.height })}
        style={sharedStyles.flex}
      >
        <FlatList
          ref={slider}
          data={introSlides}
          keyExtractor={({ key }) => key}
          renderItem={({ item, index }) => (
            <IntroSlide item={item} shown={index === page} dimensions={dimensions} learnMore={() => show(1)} />
          )}
          getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
          extraData={page}
          initialNumToRender={1}
          windowSize={3}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.top}>
          <LanguageButton />
          <Touchable aria-label={t('ui:close')} onPress={finish} style={styles.close}>
            <Image source={imageRegistry.splash_screen.close} style={{ width: 24, height: 24 }} />
          </Touchable>
        </View>
        <View style={styles.bottom}>
          <Touchable onPress={finish} style={styles.skip}>
            <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>Skip</Text>
          </Touchable>
          <View aria-hidden style={styles.dots}>
            {introSlides.map(({ key }, index) => (
              <View key={key} style={[styles.dot, index === page && { backgroundColor: COLOR_PRIMARY }]} />
            ))}
          </View>
          <View style={styles.end}>
            <Touchable
              aria-label={t(isLast ? 'ui:done' : 'add_service:next')}
              onPress={isLast ? finish : () => show(page + 1)}
              style={styles.next}
            >
              <Icon name={isLast ? 'check' : 'arrow-right'} color={COLOR_WHITE} />
            </Touchable>
          </View>
        </View>
      </View>
    </Screen>
  );
}

/**
 * Shows the language in use and opens the picker. Picking one and dismissing the modal both end in
 * close, which only hides it; the change of language itself is left to LanguagePicker.
 */
function LanguageButton() {
  const { isBn } = useTexts();
  const [choosing, setChoosing] = useState(false);
  const { name, flag } = languages[isBn ? 'bn' : 'en'];
  const close = () => setChoosing(false);
  return (
    <>
      <Touchable onPress={() => setChoosing(true)} style={styles.language}>
        <Image source={flag} style={styles.flag} />
        <Text style={sharedStyles.mediumSemiBoldText}>{name}</Text>
        <Icon name="chevron-down" size={20} />
      </Touchable>
      {/* English in either language: it is for those who can't read the one in use. */}
      <TitledModal title="Select Language" visibility={choosing} onRequestClose={close}>
        <LanguagePicker onSelect={close} />
      </TitledModal>
    </>
  );
}

/**
 * skip and end both take flex: 1, so the dots between them stay in the middle although the word
 * and the round button differ in width. The automatic top margin pushes the bottom row down to the
 * foot of the page.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', justifyContent: 'space-between', padding: 4 },
  language: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 10 },
  flag: { width: 26, height: 18, resizeMode: 'contain' },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 'auto',
    padding: CONTENT_SPACING,
  },
  skip: { flex: 1, minHeight: 44, justifyContent: 'center' },
  end: { flex: 1, alignItems: 'flex-end' },
  dots: { flexDirection: 'row', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: RADIUS.round, backgroundColor: COLOR_TURQUOISE_100 },
  next: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
});
