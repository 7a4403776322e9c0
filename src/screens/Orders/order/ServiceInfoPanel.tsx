/*
 * Shows the details of what was ordered: picture, name and price, then a table of facts and the
 * description of the service. The details are read here by the number of the order, but the price
 * is handed in by the caller, so that both places show the same one. The table is built as pairs
 * of label and value first, and pairs without a value are dropped when it is drawn.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_BORDER, COLOR_GRAY_100 } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Loaded } from '#/components/page/Loaded';
import { ServiceDescription } from '#/components/page/ServiceDescription';
import { taka } from '#/i18n/numbers';
import { useTexts, type AppText, type TextPair } from '#/i18n/texts';
import type { ServiceOrderInfo } from '#/records/orders';
import { deliveryTimeSlotText } from '#/records/timeSlots';

/**
 * Looked up with whatever the order says, so a key may be missing; `Partial` makes the compiler
 * insist on that case being handled.
 */
const contacts: Partial<Record<string, AppText>> = {
  CallMe: { en: 'Call Me', bn: 'আমাকে কল করুন' },
  CallMyDriver: 'driver:title',
};
/**
 * Used for each contact that the table above doesn't know. An order without a contact doesn't get
 * this text: its row is left out.
 */
const anybody: TextPair = { en: 'Driver or Me', bn: 'ড্রাইভার অথবা আমি' };

/** What exactly was ordered, at the price that its page says. */
export function ServiceInfoPanel({ reqId, price }: { reqId: number; price: number | null }) {
  // The price isn't taken from this answer. `Info` is drawn only once there is one, so it can
  // count on `info`.
  const read = useRead(ApiEndpoints.GET_SERVICE_ORDER_INFO, { serviceRequestId: reqId });
  return <Loaded from={read}>{(info) => <Info info={info} price={price} />}</Loaded>;
}

function Info({ info, price }: { info: ServiceOrderInfo; price: number | null }) {
  const { t } = useTexts();

  // May come back empty; the row for the time then has no value and disappears.
  const slot = deliveryTimeSlotText(info.selectedTimeSlot);
  // The order here is the order on the page. Labels must differ from each other in every language,
  // since the translated label is also the key of its row.
  const rows: [AppText, string | null | undefined][] = [
    ['order_service:vehicle', info.vehicleModel],
    [{ en: 'Registration Number', bn: 'রেজিষ্ট্রেশন নাম্বার' }, info.VehicleRegistrationNumber],
    [{ en: 'Coupon', bn: 'কুপন' }, info.coupon],
    ['ui:time', slot && t(slot)],
    [{ en: 'Contact person', bn: 'কন্টাক্ট পার্সন' }, info.contactPerson && t(contacts[info.contactPerson] ?? anybody)],
  ];
  // Renamed to the two names under which `ServiceDescription` is given its texts below.
  const { serviceDescription: Description, serviceDescriptionInEnglish: EnglishDescription } = info;
  return (
    <View style={styles.panel}>
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
        {!!info.imageUrl && <Image source={{ uri: info.imageUrl }} style={styles.picture} />}
        <View style={sharedStyles.flex}>
          <Text style={sharedStyles.largeBoldText}>{t({ en: info.serviceEnglishName, bn: info.serviceName })}</Text>
          <Text style={[sharedStyles.largeText, sharedStyles.touchableText]}>{taka(price)}</Text>
        </View>
      </View>
      <View>
        {rows.map(
          ([label, value]) =>
            !!value && (
              <View key={t(label)} style={styles.row}>
                <Text style={sharedStyles.defaultBoldText}>{t(label)}</Text>
                <Text style={styles.value}>{value}</Text>
              </View>
            ),
        )}
      </View>
      <ServiceDescription service={{ Description, EnglishDescription }} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: CONTENT_SPACING, padding: CONTENT_SPACING },
  picture: { width: 80, height: 80, borderRadius: RADIUS.control, backgroundColor: COLOR_GRAY_100 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: CONTENT_SPACING,
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLOR_BORDER,
  },
  value: { flexShrink: 1, textAlign: 'right' },
});
