/*
 * Shows the buyer's side of a requisition: picture, voice note, price, payment mode, name,
 * warranty, dates and the remaining facts. It reads nothing from the server, but draws the part
 * that it is given, so the same view serves above the bids, above a supplier's own bid and as the
 * intro of the bid form. The user's role changes one thing, the icon beside the name.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_RED } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Facts } from '#/components/lists/Facts';
import { VoiceNotePlayer } from '#/components/media/VoiceNotePlayer';
import { paperDay } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { paymentModeName, type PartsRequisition } from '#/records/bidding';
import { isSupplier } from '#/records/roles';
import { useUserIs } from '#/state/session';
import { PictureInLarge } from '../PictureInLarge';
import { RequisitionFacts } from '../RequisitionFacts';

/** All that a buyer has said of one part that he wants. */
export function AskedPart({ part }: { part: PartsRequisition }) {
  const { t } = useTexts();
  // This asks for the role and not for the way here: a garage that came to bid with fromSeller set
  // doesn't see the red flash.
  const sells = useUserIs(isSupplier);
  const { EstimatedPrice, PaymentMode, VoiceMessage, Warranty } = part;
  // A mode of 0 or null has no name to look up, so mode stays undefined and t is not called for
  // it. An estimated price of 0 is likewise passed on as null and not written as 0 taka.
  const mode = PaymentMode ? paymentModeName(PaymentMode) : undefined;
  return (
    <>
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
        <PictureInLarge uri={part.ImageLink} />
        <View style={[sharedStyles.flex, { gap: CONTENT_SPACING / 2 }]}>
          {!!VoiceMessage && <VoiceNotePlayer url={VoiceMessage} />}
          <Facts
            facts={{
              [t('ui:price')]: EstimatedPrice ? taka(EstimatedPrice) : null,
              [t('garage:paymentMode')]: mode && t(mode),
            }}
          />
        </View>
      </View>
      <View>
        <View style={sharedStyles.flexRow}>
          <Heading style={{ flexShrink: 1 }}>{part.Name}</Heading>
          {sells && <Icon name="flash" color={COLOR_RED} />}
        </View>
        <Text>{Warranty ?? 0} month warrenty</Text>
      </View>
      <Facts
        facts={{
          [t({ en: 'Requisition date', bn: 'রিকুইজিশন ডেট' })]: paperDay(part.RequisitionDate),
          [t({ en: 'Expected delivery date', bn: 'প্রত্যাশিত ডেলিভারি ডেট' })]: paperDay(
            part.ExpectedDateToBeDelivered ?? '',
          ),
        }}
      />
      <View style={styles.facts}>
        <RequisitionFacts part={part} />
      </View>
    </>
  );
}

/**
 * Lines above and below set the last group of facts apart from the dates before it.
 */
const styles = StyleSheet.create({
  facts: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: COLOR_BORDER, paddingVertical: CONTENT_SPACING },
});
