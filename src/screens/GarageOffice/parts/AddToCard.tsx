/*
 * Settles what the customer pays for a part and puts it into the draft of a job card, or says that
 * the part is out of stock. A part with stock, or one opened with a price from the card, gets the
 * price field; the others get a notice whose button leads to the part editor for whoever may use
 * it. A confirmed price is split by commission and supplier price, then changes the line on the
 * card or adds a new one, and the user is taken back to the card.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { NumberField } from '#/components/fields/NumberField';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledModal } from '#/components/page/TitledModal';
import { typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { backTo } from '#/navigation';
import type { PartDetailsParams } from '#/navigation/params/garageOffice';
import { itemDay, splitPrice } from '#/records/jobCardMoney';
import { fullPartName, type PartsPriceRecord } from '#/records/stock';
import { addToJobCard, changePart } from '#/state/jobCardDrafts';
import { useAuth } from '#/state/session';
import { tooLow } from './partForm';
import { usePartEditor } from './usePartEditor';

interface Props extends Omit<OverlayProps, 'children'> {
  part: PartsPriceRecord;
  /** With what its page was opened. */
  opened: PartDetailsParams;
}

/** Asks what the customer pays for a part, and puts it on his job card. */
export function AddToCard(props: Props) {
  // What is on the card already needs no stock.
  return props.part.StockCount || props.opened.PricefromCard ? <CustomerPrice {...props} /> : <OutOfStock {...props} />;
}

function CustomerPrice({ part, opened, visibility, onRequestClose }: Props) {
  const { t } = useTexts();
  const { jobCardId, commision, PricefromCard, Id } = opened;
  const phone = useAuth(({ userInfo }) => userInfo?.Phone ?? '');
  const [typed, setTyped] = useState<string>();
  const { Price, PartsPriceId } = part;
  const supplierPrice = part.SupplierPrice ?? 0;
  // Until something is typed, the card's price is shown, or else the part's own, cut to a whole
  // number: 1250.75 becomes 1250. A price of 0 becomes an empty field. A field that the user
  // empties stays empty, as ?? only replaces undefined.
  const shown = typed ?? String(Math.trunc(PricefromCard || Price) || '');
  const price = typedNumber(shown, true);
  // Negated so that NaN counts as too low, too: any comparison with it is false. With a supplier
  // price of 800, 799 is refused and 800 passes. Where the supplier price is 0, a price of 0
  // passes here and is stopped by the button's own check.
  const isTooLow = !(price >= supplierPrice);

  // Forgets what was typed, so that the next opening starts from the stored price again.
  function close() {
    onRequestClose();
    setTyped(undefined);
  }
  function add() {
    // Clearing the typed text here doesn't touch the price used below, which belongs to the render
    // that the button was drawn in.
    close();
    const split = splitPrice(price, commision ?? 0, supplierPrice);
    const own = { partsPriceId: PartsPriceId, addedOnCardBy: phone };
    // A price from the card means that the part is on it already, so only the split and the fields
    // in own are handed over. The card's id is there in both cases, because PartDetails draws this
    // dialog only with one.
    if (PricefromCard) changePart(jobCardId!, own, split);
    else
      addToJobCard(jobCardId!, {
        ...own,
        ...split,
        id: Id,
        name: fullPartName(part),
        quantity: 1,
        warranty: part.WarrentyInMonth,
        iconUrl: part.ImageURLs?.[0]?.trim() ?? null,
        supplierName: part.SupplierName,
        supplierId: part.ServiceProviderId,
        manufacturer: part.PartsManufacturerName,
        stockCount: part.StockAvailable,
        orderDate: itemDay(),
      });
    backTo('jobCard');
  }
  return (
    <TitledModal
      title={t('ui:price')}
      footer={<PositiveButton text={t('jobCard:update')} disabled={isTooLow || !price} onPress={add} />}
      visibility={visibility}
      onRequestClose={close}
    >
      <View style={sharedStyles.padding}>
        <NumberField
          whole
          label={t({ en: 'Customer price update', bn: 'কাস্টমার প্রাইস' })}
          placeholder={t({ en: 'Enter updated customer price', bn: 'কাস্টমারের নতুন প্রাইস লিখুন' })}
          value={shown}
          onChangeText={setTyped}
          error={isTooLow ? t(tooLow(supplierPrice)) : null}
        />
      </View>
    </TitledModal>
  );
}

/** Whose part it is can say that there are more of it. */
function OutOfStock({ part, opened, ...overlay }: Props) {
  const { t } = useTexts();
  const { canEdit, canCopy, edit } = usePartEditor(part, opened);
  // Either right leads to the same edit; without both, the button merely closes the notice.
  const canRestock = canEdit || canCopy;
  return (
    <TitledModal
      title={canRestock ? t({ en: 'Update required', bn: 'আপডেট করুন' }) : t({ en: 'Out of stock', bn: 'স্টকে নেই' })}
      footer={<PositiveButton text={t({ en: 'OK', bn: 'ওকে' })} onPress={canRestock ? edit : overlay.onRequestClose} />}
      {...overlay}
    >
      <Text style={[sharedStyles.padding, sharedStyles.mediumText]}>
        {canRestock
          ? t({
              en: 'This is out of stock now. Please update stock',
              bn: 'এটি এই মুহুর্তে স্টক এ নেই। স্টক আপডেট করে নিন',
            })
          : t({
              en: 'This is out of stock now. Call the supplier, or look for another offer.',
              bn: 'এটি এই মুহূর্তে স্টকে নেই। সাপ্লায়ারকে কল করুন, অথবা অন্য পার্টস খুঁজুন।',
            })}
      </Text>
    </TitledModal>
  );
}
