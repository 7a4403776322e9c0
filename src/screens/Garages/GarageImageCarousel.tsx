/*
 * Shows a garage's pictures as full-width pages that can be swiped or stepped through with arrows.
 * The index in state decides which arrows are visible; arrows set it before scrolling, and a swipe
 * sets it when the list comes to rest.
 */
import { useRef, useState } from 'react';
import { FlatList, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR_GRAY_100, COLOR_TEXT_BLACK, COLOR_WHITE } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { useTexts } from '#/i18n/texts';
import type { GarageProfileRecord } from '#/records/garages';

/** The pictures of a garage, twice over, so that the last one isn't the end. */
export function GarageImageCarousel({ images }: { images: GarageProfileRecord['ImageList'] }) {
  const { t } = useTexts();
  const { width } = useWindowDimensions();
  const list = useRef<FlatList>(null);
  const [shown, setShown] = useState(0);
  // Three pictures make six slides, and index 3 is the first picture again. Since a picture occurs
  // twice, the list uses the index as key and not the address. A missing list counts as empty.
  const slides = [...(images ?? []), ...(images ?? [])];
  // Must stay below the hooks, which have to run in the same order on each render.
  if (!slides.length) return null;
  const show = (index: number) => {
    setShown(index);
    // Can reach slides that aren't rendered yet because getItemLayout computes offsets: at a width
    // of 400, index 2 starts at 800. Rounding 800 / 400 after the scroll gives 2 again.
    list.current?.scrollToIndex({ index });
  };
  return (
    <View style={{ height: width / 2, backgroundColor: COLOR_GRAY_100 }}>
      <FlatList
        ref={list}
        horizontal
        pagingEnabled
        data={slides}
        keyExtractor={(_image, index) => String(index)}
        renderItem={({ item }) => (
          <Image source={{ uri: item.ImageURL }} style={{ width, height: width / 2, resizeMode: 'cover' }} />
        )}
        getItemLayout={(_data, index) => ({ length: width, offset: width * index, index })}
        onMomentumScrollEnd={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / width))}
        showsHorizontalScrollIndicator={false}
        initialNumToRender={1}
        windowSize={3}
      />
      {shown > 0 && (
        <IconButton
          icon="chevron-left"
          disc={COLOR_WHITE}
          color={COLOR_TEXT_BLACK}
          label={t({ en: 'Previous picture', bn: 'আগের ছবি' })}
          onPress={() => show(shown - 1)}
          style={[styles.arrow, { left: 0 }]}
        />
      )}
      {shown < slides.length - 1 && (
        <IconButton
          icon="chevron-right"
          disc={COLOR_WHITE}
          color={COLOR_TEXT_BLACK}
          label={t({ en: 'Next picture', bn: 'পরের ছবি' })}
          onPress={() => show(shown + 1)}
          style={[styles.arrow, { right: 0 }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ arrow: { position: 'absolute', top: '50%', marginTop: -24 } });
