/*
 * Draws one garage as a pressable row: picture, name, stars, address and, where known, distance
 * and price. Whether `checked` is given decides between two uses: without it the row is a button
 * with a chevron, with true or false it is a radio or checkbox with a matching icon. The row keeps
 * no state of its own, so a choice shows only once the caller passes the new `checked` back.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_GRAY_100, COLOR_GRAY_400, COLOR_PRIMARY, COLOR_TURQUOISE_BG } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';
import type { GarageListItem, GarageRating } from '#/records/garages';
import { GarageStars } from './GarageStars';

interface Props {
  garage: GarageRating &
    Pick<GarageListItem, 'label' | 'address' | 'rankValue'> &
    Partial<Pick<GarageListItem, 'Distance'>>;
  /** Without it the picture is that of the tier. */
  picture?: string | null;
  /** What it asks for the service. */
  price?: number | null;
  /** Of several garages that can be chosen; without it the row leads on. */
  checked?: boolean;
  /** Only one can be chosen. */
  single?: boolean;
  /** Every second row, to tell them apart. */
  shaded?: boolean;
  onPress: () => void;
}

/** A garage in a list. */
export function GarageRow({ garage, picture, price, checked, single, shaded, onPress }: Props) {
  const { label, address, rankValue, Distance } = garage;
  // Whole kilometres, rounded down: 2.9 gives 2. A distance of 0.4 gives 0, which is still shown,
  // as the test below is against null.
  const km = Distance ? Math.floor(Distance) : null;
  // An option not chosen needs `checked={false}`; left out, it turns the row into a plain button.
  // The checked background stands after the shaded one and so wins over it. A missing or zero
  // `rankValue` takes picture 1. The `!!` keeps an empty address or a zero price from being drawn
  // as bare text outside a Text, which React Native rejects.
  return (
    <Touchable
      role={checked === undefined ? 'button' : single ? 'radio' : 'checkbox'}
      aria-checked={checked}
      onPress={onPress}
      style={[styles.row, shaded && { backgroundColor: COLOR_GRAY_100 }, checked && styles.checked]}
    >
      <Image source={picture ? { uri: picture } : imageRegistry.garage[rankValue || 1]} style={styles.picture} />
      <View style={[sharedStyles.flex, { gap: 2 }]}>
        <Text numberOfLines={2} style={sharedStyles.mediumSemiBoldText}>
          {label}
        </Text>
        <GarageStars {...garage} />
        {!!address && (
          <Text numberOfLines={2} style={[sharedStyles.smallText, sharedStyles.subText]}>
            {address}
          </Text>
        )}
        {(km !== null || !!price) && (
          <View style={styles.figures}>
            {km !== null && <Text style={sharedStyles.smallText}>{km} KM Away</Text>}
            {!!price && <Text style={[sharedStyles.defaultBoldText, { marginLeft: 'auto' }]}>{taka(price)}</Text>}
          </View>
        )}
      </View>
      {checked === undefined ? (
        <Chevron />
      ) : (
        <Icon
          name={checked ? 'check-circle' : 'checkbox-blank-circle-outline'}
          color={checked ? COLOR_PRIMARY : COLOR_GRAY_400}
        />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, padding: CONTENT_SPACING },
  checked: { backgroundColor: COLOR_TURQUOISE_BG },
  picture: { width: 30, height: 30, resizeMode: 'contain' },
  figures: { flexDirection: 'row', alignItems: 'center' },
});
