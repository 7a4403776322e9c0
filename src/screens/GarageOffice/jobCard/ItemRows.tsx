/*
 * Draws what is on a job card, a row each for services, the garage's own tasks and parts, with a
 * picture, a name and a price. On rows that can be edited, quantity and price go to changePart and
 * removal to removeFromJobCard, each with the reqId of the card. The rows keep no copy of an item,
 * so they show whatever is passed in next. Only the price dialog holds text of its own, until it
 * is submitted.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_BORDER, COLOR_GRAY_400, COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { NumberField } from '#/components/fields/NumberField';
import { NumberStepper } from '#/components/fields/NumberStepper';
import { PartPicture } from '#/components/media/PartPicture';
import { TitledModal } from '#/components/page/TitledModal';
import { taka, typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { itemDay, itemWarrantyEnd, splitPrice, wholeSplit } from '#/records/jobCardMoney';
import type { JobCardPartItem, JobCardPriceSplit, JobCardServiceItem, JobCardTaskItem } from '#/records/jobCards';
import { partTitle } from '#/records/parts';
import { changePart, removeFromJobCard } from '#/state/jobCardDrafts';

interface ServiceProps {
  item: JobCardServiceItem | JobCardTaskItem;
  reqId: number;
  /** The user put it on the card, and may take it off. */
  isEditable: boolean;
  /**
   * Without it the name is still shown in the same place, but can't be tapped.
   */
  onPress?: () => void;
}

/** A service of the catalogue, or a task of the garage's own. */
export function ServiceOrTaskRow({ item, reqId, isEditable, onPress }: ServiceProps) {
  const { t } = useTexts();
  // Services and tasks both have these fields, so one row does for the two. Here serviceName is
  // the Bengali name and englishName the English one.
  const { serviceName, englishName, orderDate, customerPrice } = item;
  const name = t({ en: englishName, bn: serviceName });
  return (
    <View style={styles.row}>
      <Picture uri={item.iconUrl} />
      <Touchable disabled={!onPress} onPress={onPress} style={[sharedStyles.flex, styles.text]}>
        <Text style={sharedStyles.mediumSemiBoldText}>{name}</Text>
        {!!orderDate && (
          <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
            {t('orders:dateRange')}: {itemDay(orderDate)}
          </Text>
        )}
      </Touchable>
      <Text style={sharedStyles.mediumBoldText}>{taka(customerPrice)}</Text>
      {isEditable && <Remove name={name} onPress={() => removeFromJobCard(reqId, item)} />}
    </View>
  );
}

interface PartProps {
  part: JobCardPartItem;
  reqId: number;
  /** Whose card it is. */
  garage: number | undefined;
  /** In percent of what is earned by it. */
  commission: number;
  /**
   * Besides showing the controls, it decides what the product page is told: the card's reqId and
   * the present price when the part can be edited, otherwise null and 0.
   */
  isEditable: boolean;
  /** For the garage and the office. */
  isInside: boolean;
}

/**
 * Shows one part with its warranty and its total, and leads to the product page. Users outside the
 * garage and the office take the agreed price and months along to that page; for those inside,
 * agreed is undefined.
 */
export function PartRow({ part, reqId, garage, commission, isEditable, isInside }: PartProps) {
  const { t, isBn } = useTexts();
  // The price is for one piece, and the row multiplies it: 3 pieces at 250 show 750. The stepper's
  // limit is the stock but at least 1, so a part with a stock of 0 that is already on the card
  // still has a valid range.
  const { partsPriceId, id, quantity, customerPrice, warranty, orderDate, stockCount } = part;
  const name = partTitle(part.name ?? '');
  // May be empty, in which case the brackets after the months are left out. With a warranty of 0
  // the whole line is missing, whatever this gives.
  const end = itemWarrantyEnd(orderDate, warranty);
  const months = isBn ? `${warranty} মাস` : `${warranty} ${warranty === 1 && isInside ? 'month' : 'months'}`;
  // The row may wrap: the name keeps at least 160 in width, so on a narrow screen the numbers move
  // below it instead of squeezing it. Their automatic left margin keeps them at the right edge
  // there too.
  return (
    <View style={[styles.row, { flexWrap: 'wrap' }]}>
      <PartPicture uri={part.iconUrl} style={styles.picture} />
      <Touchable
        onPress={() =>
          navigate('productDetails', {
            Id: id,
            PartsPriceId: partsPriceId,
            ServiceProviderId: garage,
            jobCardId: isEditable ? reqId : null,
            PricefromCard: isEditable ? customerPrice : 0,
            agreed: isInside ? undefined : { price: customerPrice, months: warranty },
            commision: commission,
            orderDate,
          })
        }
        style={[sharedStyles.flex, styles.text, { minWidth: 160 }]}
      >
        <Text numberOfLines={2} style={sharedStyles.mediumSemiBoldText}>
          {name}
        </Text>
        {warranty > 0 && (
          <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
            {t('garage:warranty')}: {months} {end && `(${end})`}
          </Text>
        )}
      </Touchable>
      <View style={styles.numbers}>
        {isEditable ? (
          <NumberStepper
            label={name}
            value={quantity}
            max={Math.max(1, stockCount)}
            onChange={(quantity) => changePart(reqId, part, { quantity })}
          />
        ) : (
          <Text>× {quantity}</Text>
        )}
        <Text style={sharedStyles.mediumBoldText}>{taka(customerPrice * quantity)}</Text>
        {isEditable && (
          <>
            <PriceEditor part={part} commission={commission} onChange={(split) => changePart(reqId, part, split)} />
            <Remove name={name} onPress={() => removeFromJobCard(reqId, part)} />
          </>
        )}
      </View>
    </View>
  );
}

interface EditorProps {
  part: JobCardPartItem;
  commission: number;
  /**
   * Gets both prices of one piece together, already made whole; the row passes them on to
   * changePart as they are.
   */
  onChange: (split: JobCardPriceSplit) => void;
}

/** What the customer pays for one piece, and what the supplier gets of it. */
function PriceEditor({ part, commission, onChange }: EditorProps) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  // Empty only until the dialog is first opened, as open fills both texts before it shows.
  const [customer, setCustomer] = useState('');
  const [supplier, setSupplier] = useState('');
  // Not simply the opposite of isRight: when a text gives NaN, both comparisons are false. The
  // button is then disabled without an error, so nobody is told off for a field that is still
  // empty. A supplier price of 1200 against 1000 shows the error, while 800 or 1000 can be
  // submitted.
  const isDearer = typedNumber(supplier, true) > typedNumber(customer, true);
  const isRight = typedNumber(supplier, true) <= typedNumber(customer, true);
  // Starts from the part's present prices each time, so figures that were typed and then given up
  // by closing don't come back.
  function open() {
    // The fields take whole numbers only, so the fraction is cut off and not rounded: 1250.75 is
    // offered as 1250.
    setCustomer(String(Math.trunc(part.customerPrice)));
    setSupplier(String(Math.trunc(part.supplierPrice)));
    setOpen(true);
  }
  // Needs no check of its own, since the only button that calls it is disabled unless isRight
  // holds.
  function save() {
    // The commission is needed here because the split depends on it as well as on the two typed
    // prices. The result goes through wholeSplit before it leaves the dialog, so what is stored is
    // what wholeSplit returns and not the raw texts.
    onChange(wholeSplit(splitPrice(typedNumber(customer, true), commission, typedNumber(supplier, true))));
    setOpen(false);
  }
  // Also begins the label of the pencil, followed by the part's name: a screen reader would
  // otherwise meet the same words on every row.
  const title = t('service_detail:priceUpdate');
  return (
    <>
      <IconButton
        icon="pencil"
        size={20}
        color={COLOR_PRIMARY}
        label={`${title}: ${partTitle(part.name ?? '')}`}
        onPress={open}
      />
      <TitledModal
        title={title}
        visibility={isOpen}
        onRequestClose={() => setOpen(false)}
        footer={<PositiveButton text={t('jobCard:submit')} disabled={!isRight} onPress={save} />}
      >
        <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
          <NumberField
            whole
            label={t({ en: 'Customer Price', bn: 'কাস্টমার এর প্রাইস' })}
            value={customer}
            onChangeText={setCustomer}
          />
          <NumberField
            whole
            label={t({ en: 'Supplier Price', bn: 'সাপ্লায়ার এর প্রাইস' })}
            value={supplier}
            onChangeText={setSupplier}
            error={isDearer ? 'Suplier price must be smaller than customer price' : null}
          />
        </View>
      </TitledModal>
    </>
  );
}

/**
 * A missing or empty address gives a wrench in a box of the same size, so the names stay in line
 * from row to row.
 */
const Picture = ({ uri }: { uri: string | null }) =>
  uri ? (
    <Image source={{ uri }} style={styles.picture} />
  ) : (
    <View style={[styles.picture, sharedStyles.centered, sharedStyles.bgGray]}>
      <Icon name="wrench" color={COLOR_GRAY_400} />
    </View>
  );

/**
 * Takes the item off at once, without asking. The name is part of the label because the icon is
 * the same on every row and tells a screen reader nothing about which item would go.
 */
function Remove({ name, onPress }: { name: string; onPress: () => void }) {
  const { t } = useTexts();
  return (
    <IconButton
      icon="minus-circle-outline"
      size={20}
      color={COLOR_RED}
      label={t({ en: `Remove ${name}`, bn: `${name} রিমুভ করুন` })}
      style={styles.atEdge}
      onPress={onPress}
    />
  );
}

/**
 * Services and parts share the row and picture styles, which keeps the two kinds in line with each
 * other. The minimum height of the text gives a name of a single line enough room to be tapped.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING,
    paddingVertical: CONTENT_SPACING / 2,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
  text: { minHeight: 44, justifyContent: 'center' },
  /** In line with the totals below. */
  atEdge: { alignItems: 'flex-end', marginLeft: -CONTENT_SPACING / 2 },
  picture: { width: 50, height: 50, borderRadius: RADIUS.control },
  numbers: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2, marginLeft: 'auto' },
});
