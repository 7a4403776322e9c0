/*
 * Draws one offer as a pressable row with picture, name, origin, warranty and price. A press opens
 * productDetails with the ids of the offer and, where there is one, the job card it is wanted for.
 */
import { StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_BORDER } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { PartPicture } from '#/components/media/PartPicture';
import { taka } from '#/i18n/numbers';
import { navigate } from '#/navigation';
import type { PartsSearchParams } from '#/navigation/params/garageOffice';
import { listedPartName, partMaker, warrantyText, type PartsPriceRecord } from '#/records/stock';

interface Props {
  /**
   * One price record, so the same Id can come up in several rows with different PartsPriceId.
   */
  part: PartsPriceRecord;
  /** The job card that a part is looked for, and what Torvana earns by it. */
  card?: PartsSearchParams;
}

/** An offer in a list, and the way to all that is known of it. */
export function PartRow({ part, card }: Props) {
  const { Id, PartsPriceId, PMCEnglishName, WarrentyInMonth, SupplierPrice } = part;
  // The card is spread first, so the ids of this row win over fields of the same name in it;
  // without a card the spread adds nothing. In the line on origin, missing pieces are filtered out
  // before joining: no maker and the name "Japan" give "Japan Origin", without a leading blank.
  return (
    <Touchable onPress={() => navigate('productDetails', { ...card, Id, PartsPriceId })} style={styles.row}>
      <PartPicture uri={part.ImageURLs?.[0]} style={styles.picture} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumSemiBoldText}>{listedPartName(part)}</Text>
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
          {[partMaker(part), PMCEnglishName, 'Origin'].filter(Boolean).join(' ')}
        </Text>
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{warrantyText(WarrentyInMonth)}</Text>
      </View>
      <Text style={sharedStyles.mediumBoldText}>{taka(SupplierPrice, '৳ ')}</Text>
      <Chevron />
    </Touchable>
  );
}

/**
 * The hairline is the thinnest line the device can draw, so its width differs with the screen's
 * density.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING,
    paddingBottom: CONTENT_SPACING,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
  picture: { width: 56, height: 56, borderRadius: RADIUS.control },
});
