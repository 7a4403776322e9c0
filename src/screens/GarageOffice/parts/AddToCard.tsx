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
import { backTo, useParams, useReplace } from '#/navigation';
import { itemDay, splitPrice } from '#/records/jobCardMoney';
import { fullPartName, type PartsPriceRecord } from '#/records/stock';
import { addProductToJobCard, changeProductPrice } from '#/state/jobCardDrafts';
import { useAuth } from '#/state/session';

/** Asks what the customer pays for a part, and puts it on his job card. */
export function AddToCard({ part, ...overlay }: Omit<OverlayProps, 'children'> & { part: PartsPriceRecord }) {
  const { t } = useTexts();
  const { jobCardId, commision, PricefromCard, Id } = useParams('productDetails');
  const replace = useReplace();
  const phone = useAuth(({ userInfo }) => userInfo?.Phone ?? '');
  const { SupplierPrice, Price, StockCount } = part;
  const [typed, setTyped] = useState(String(PricefromCard || Price || ''));
  const price = Math.trunc(typedNumber(typed));
  const isTooLow = !(price >= SupplierPrice);
  const isOnCard = !!PricefromCard;
  const isGone = !StockCount && !isOnCard;

  function update() {
    overlay.onRequestClose();
    const split = splitPrice(price, commision ?? 0, SupplierPrice);
    if (isOnCard) changeProductPrice(split, jobCardId!, part.PartsPriceId);
    else
      addProductToJobCard(jobCardId!, {
        ...split,
        id: Id,
        partsPriceId: part.PartsPriceId,
        productName: fullPartName(part),
        warranty: part.WarrentyInMonth,
        price,
        iconUrl: part.ImageURLs?.[0]?.trim() ?? null,
        supplierName: part.SupplierName,
        supplierId: part.ServiceProviderId,
        addedOnCardBy: phone,
        manufacturer: part.PartsManufacturerName,
        stockCount: part.StockAvailable,
        orderDate: itemDay(),
      });
    backTo('jobCard');
  }
  const restock = () => replace('inventory', { modalState: true, fromSearch: true, jobCardId, commision, data: part });

  if (isGone)
    return (
      <TitledModal
        title={t({ en: 'Update required', bn: 'আপডেট করুন' })}
        footer={<PositiveButton text={t({ en: 'OK', bn: 'ওকে' })} onPress={restock} />}
        {...overlay}
      >
        <Text style={[sharedStyles.padding, sharedStyles.mediumText]}>
          {t({
            en: 'This is out of stock now. Please update stock',
            bn: 'এটি এই মুহুর্তে স্টক এ নেই। স্টক আপডেট করে নিন',
          })}
        </Text>
      </TitledModal>
    );
  return (
    <TitledModal
      title={t({ en: 'Price', bn: 'প্রাইস' })}
      footer={
        <PositiveButton text={t({ en: 'Update', bn: 'আপডেট করুন' })} disabled={isTooLow || !price} onPress={update} />
      }
      {...overlay}
    >
      <View style={sharedStyles.padding}>
        <NumberField
          label={t({ en: 'Customer price update', bn: 'কাস্টমার প্রাইস' })}
          placeholder="Enter updated customer price"
          value={typed}
          onChangeText={setTyped}
          error={isTooLow ? `Can't be less than ${SupplierPrice}` : null}
        />
      </View>
    </TitledModal>
  );
}
