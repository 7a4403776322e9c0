/*
 * Lays out a service's picture, name, price, note, badges, add-on and description for both the
 * order page and the job card page. It works out no price itself: the caller passes the result of
 * useJobPrice and keeps the add-on choice, which comes back through onAddOn. The only state held
 * here is whether the price editor is open. Which price parts appear depends on whether the
 * service is free, is a quotation or has a cost yet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { useJobPrice } from '#/api/jobPrice';
import { COLOR_BORDER, COLOR_GRAY_100, COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionRow } from '#/components/choices/OptionList';
import { PriceLabel } from '#/components/lists/PriceLabel';
import { CashbackChip } from '#/components/lists/ServiceRow';
import { LoadingImage } from '#/components/media/LoadingImage';
import { CashbackDiscountBadge } from '#/components/page/CashbackDiscountBadge';
import { EmiBadge } from '#/components/page/EmiBadge';
import { ServiceDescription } from '#/components/page/ServiceDescription';
import { PriceTag } from '#/components/wizard/StepBar';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { addOnOf, hasEmi } from '#/records/prices';
import { mayManageGarage } from '#/records/roles';
import { isQuotationService, serviceName, type ServiceRecord } from '#/records/services';
import { useUserIs } from '#/state/session';
import { ServicePriceEditor } from './ServicePriceEditor';

interface Props {
  service: ServiceRecord;
  /**
   * Tied to the hook's return type, so a change there shows up here as a type error.
   */
  price: ReturnType<typeof useJobPrice>;
  isFree?: boolean;
  /** The customer is asked how long he waits for a lower price. */
  mayWait: boolean;
  /**
   * Owned by the caller, because the choice also enters the price that comes in above.
   */
  withAddOn: boolean;
  onAddOn: (chosen: boolean) => void;
}

export function ServiceDetailsBody({ service, price, isFree, mayWait, withAddOn, onAddOn }: Props) {
  const { t, isBn } = useTexts();
  // Decides over both the pencil and the editor it opens, so neither exists for other users.
  const maySetPrice = useUserIs(mayManageGarage);
  const [isEditing, setEditing] = useState(false);
  // Says that a price applies, not that it is there: the cost may still be missing while this is
  // true.
  const hasPrice = !isFree && !isQuotationService(service);
  // Without a cost both are 0, which hides the credit chip and lets the badges be judged without a
  // further check.
  const { total = 0, credit = 0 } = price.cost ?? {};
  const { FixedPrice, showTextIN_BN, pricingNote_BN, pricingNote_EN } = service;
  // The language is chosen by a flag on the service and not by the app's setting. With a fixed
  // price this is false and no note is drawn.
  const note = !FixedPrice && (showTextIN_BN ? pricingNote_BN : pricingNote_EN);
  const addOn = addOnOf(service);
  // There are three outcomes for the price. With a cost that applies, PriceLabel shows it; a free
  // service or one still without a cost falls to PriceTag, which gets the whole price object; a
  // quotation shows neither. The add-on row works with a list of chosen values, so a ticked add-on
  // named Wax is ['Wax'], and unticking it gives an empty list and onAddOn(false). The editor
  // stays mounted while closed and is only switched visible.
  return (
    <>
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
        <LoadingImage source={{ uri: service.DescriptionImageUrl }} width={100} height={100} style={styles.picture} />
        <View style={[sharedStyles.flex, { gap: 4 }]}>
          <View style={sharedStyles.flexRow}>
            <Heading style={{ flexShrink: 1 }}>{t(serviceName(service))}</Heading>
            {maySetPrice && (
              <IconButton
                icon="pencil"
                size={20}
                color={COLOR_PRIMARY}
                label={t('service_detail:priceUpdate')}
                onPress={() => setEditing(true)}
              />
            )}
          </View>
          {hasPrice && price.cost ? (
            <PriceLabel large service={service} cost={price.cost} />
          ) : (
            !isQuotationService(service) && <PriceTag {...price} />
          )}
          {hasPrice && credit > 0 && (
            <View style={sharedStyles.flexRow}>
              <CashbackChip amount={credit} />
            </View>
          )}
        </View>
      </View>
      {!!note && <Text style={sharedStyles.subText}>{note}</Text>}
      {hasPrice && (hasEmi(total) || mayWait) && (
        <View style={styles.badges}>
          {hasEmi(total) && <EmiBadge price={total} />}
          {mayWait && <CashbackDiscountBadge small service={service} />}
        </View>
      )}
      {addOn && (
        <OptionRow
          multiple
          item={{
            value: addOn.AddOnName,
            label: addOn.AddOnName,
            description: taka(addOn.AddOnPrice, isBn ? '৳ ' : 'BDT '),
          }}
          selected={withAddOn ? [addOn.AddOnName] : []}
          onChange={(chosen) => onAddOn(chosen.length > 0)}
        />
      )}
      <View style={styles.description}>
        <Heading style={sharedStyles.mediumBoldText}>{t('service_detail:card_description')}</Heading>
        <ServiceDescription service={service} />
      </View>
      {maySetPrice && (
        <ServicePriceEditor id={service.Id} visibility={isEditing} onRequestClose={() => setEditing(false)} />
      )}
    </>
  );
}

/**
 * The line above the description is a top border with spacing beneath it, so it disappears
 * together with that block.
 */
const styles = StyleSheet.create({
  picture: { borderRadius: RADIUS.card, backgroundColor: COLOR_GRAY_100 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: CONTENT_SPACING / 2 },
  description: {
    gap: CONTENT_SPACING / 2,
    paddingTop: CONTENT_SPACING,
    borderTopWidth: 1,
    borderTopColor: COLOR_BORDER,
  },
});
