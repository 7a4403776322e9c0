/*
 * Shows the head of an order page: service, delivery date, time slot, who ordered, fee, and links
 * to what hangs on the order. One piece of state says which dialog is open; the heading sets it to
 * the service dialog, the links set the other values, and closing puts it back to null. The order
 * is given from the start, but the list row may come later, so everything taken from the row has a
 * fallback. Who sees what depends on the session's user: the customer line, the pay button, the
 * driver's points and the links each ask for it separately.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE, COLOR_YELLOW } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TodoDot } from '#/components/basics/TodoDot';
import { Touchable } from '#/components/basics/Touchable';
import { Notice } from '#/components/page/Notice';
import { TitledModal } from '#/components/page/TitledModal';
import { dial } from '#/device/dialler';
import { paperDay } from '#/i18n/dates';
import { BengaliDigits, taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { cardMoves, cardStates } from '#/records/jobCardRights';
import { awaitsReader, isOwnOrder, rightsTo } from '#/records/orderRights';
import { priceOf, type OrderListItem, type OrderProcessHistory } from '#/records/orders';
import { driverPoints } from '#/records/prices';
import { serviceIds } from '#/records/services';
import { deliveryTimeSlotText } from '#/records/timeSlots';
import { useAuth } from '#/state/session';
import { AdditionalInfoView } from './AdditionalInfoView';
import { parseAdditionalInfo } from './answers';
import { Fee } from './Fee';
import { QuotationList } from './QuotationList';
import { ReassignTechnicianPanel } from './ReassignTechnicianPanel';
import { ServiceInfoPanel } from './ServiceInfoPanel';

interface Props {
  reqId: number;
  order: OrderProcessHistory;
  /** The same as lists have it; nothing until it is read. */
  row: OrderListItem | undefined;
  /** The garage was only asked for its price. */
  isQuotation: boolean;
  /**
   * Needed besides the kind of service before the health profile is offered, since that button
   * leads to the vehicle's profile.
   */
  hasVehicle: boolean;
  /**
   * Handed on to Fee unchanged; nothing else here calls it.
   */
  onRenew: () => void;
}

/**
 * One value for four dialogs, so two of them can't be open at once. A new dialog needs a name here
 * and a modal in Summary that compares with it.
 */
type Sheet = 'service' | 'details' | 'quotations' | 'technicians';

/** What was ordered, when and for whom, what it costs, and the way to all that belongs to it. */
export function Summary({ reqId, order, row, isQuotation, hasVehicle, onRenew }: Props) {
  const { t } = useTexts();
  // Decides two things below: the customer line is left out on the user's own order, and the
  // button to pay for a year is offered only there.
  const isOwn = useAuth(({ userInfo }) => isOwnOrder({ order, row }, userInfo));
  const [sheet, setSheet] = useState<Sheet | null>(null);
  const close = () => setSheet(null);
  // May be missing. Then the customer line can't be pressed and has no phone icon; with a number
  // but no name, the number is shown as the name.
  const { customerPhone } = order;
  const name = t({ en: order.serviceEnglishName, bn: order.serviceName });
  // The slot comes from the row alone, while the date needs a value in both the row and the order.
  // Until the row is read, the date therefore says that there is none, even if the order already
  // carries one.
  const slot = deliveryTimeSlotText(row?.DeliveryTimeSlot);
  // The title of two dialogs, the one with the service and the one with the customer's answers.
  const serviceInformation = t('service:information');
  // The two lines about a year exclude each other: an AmountDue of 1200 shows the notice to pay, 0
  // shows the line about left-open parts if the row has IsLeftOpen, and without a Year neither
  // appears. The double negations matter, as a bare 0 from && would be rendered as text outside a
  // Text, which React Native refuses.
  return (
    <View style={styles.block}>
      <Touchable aria-haspopup="dialog" onPress={() => setSheet('service')} style={styles.heading}>
        <Heading style={styles.name}>
          [{reqId}] {name}
        </Heading>
        <Chevron />
      </Touchable>
      <View style={styles.columns}>
        <View style={[sharedStyles.flex, { gap: 2 }]}>
          <Fact label={t('orders:dateRange')}>
            {row?.StrDeliveryDate && order.deliveryDate ? paperDay(order.deliveryDate) : t('orders:noDelDate')}
          </Fact>
          <Fact label={t({ en: 'Desired Service Time', bn: 'সার্ভিসের সম্ভাব্য সময়' })}>
            {slot ? t(slot) : t('orders:noDelDate')}
          </Fact>
          <Text>
            <Text style={sharedStyles.subText}>{t('orders:orderBy')}</Text> {order.addedByUserName} (
            {order.addedByUserType})
          </Text>
        </View>
        <Fee reqId={reqId} order={order} row={row} onRenew={onRenew} />
      </View>
      {!isOwn && (
        <Touchable
          disabled={!customerPhone}
          onPress={() => customerPhone && dial(customerPhone)}
          style={styles.customer}
        >
          <Text style={{ flexShrink: 1 }}>
            <Text style={sharedStyles.subText}>{t({ en: 'Customer:', bn: 'কাস্টমার:' })}</Text>{' '}
            {order.customerName || customerPhone}
          </Text>
          {!!customerPhone && <Icon name="phone" size={20} color={COLOR_PRIMARY} />}
        </Touchable>
      )}
      {!!order.Year?.AmountDue && <UnpaidYear id={order.Year.RequestId} due={order.Year.AmountDue} isOwn={isOwn} />}
      {!!order.Year && !order.Year.AmountDue && !!row?.IsLeftOpen && (
        <Text style={sharedStyles.subText}>{t(paidButForOpen)}</Text>
      )}
      <Extras order={order} hasVehicle={hasVehicle} />
      <Links reqId={reqId} order={order} row={row} isQuotation={isQuotation} onOpen={setSheet} />

      <TitledModal title={serviceInformation} visibility={sheet === 'service'} onRequestClose={close}>
        <ServiceInfoPanel reqId={reqId} price={priceOf(order, row)} />
      </TitledModal>
      <TitledModal title={serviceInformation} visibility={sheet === 'details'} onRequestClose={close}>
        <AdditionalInfoView order={order} serviceRequestId={reqId} pageHeading={name} />
      </TitledModal>
      <QuotationList reqId={reqId} visibility={sheet === 'quotations'} onRequestClose={close} />
      <TitledModal title={t('orders:assign')} visibility={sheet === 'technicians'} onRequestClose={close}>
        <ReassignTechnicianPanel reqId={reqId} order={order} onDone={close} />
      </TitledModal>
    </View>
  );
}

/** So that nobody charges again what his year has paid. */
const paidButForOpen = {
  en: 'This is paid with the whole year, except for parts whose model was left to the garage.',
  bn: 'সারা বছরের পেমেন্টে এটির দাম দেওয়া আছে। শুধু যে পার্টসের মডেল গ্যারেজ ঠিক করবে, তার দাম আলাদা।',
};

/** Nothing of a year is done before that is paid. */
function UnpaidYear({ id, due, isOwn }: { id: number; due: number; isOwn: boolean }) {
  const { t } = useTexts();
  // The id is the RequestId of the year and not that of the order on the page, so the payment
  // screen opens for the whole year. Others than the owner read the same notice without the label
  // to pay.
  return (
    <Notice
      slim
      icon="wallet-outline"
      style={{ backgroundColor: COLOR_WHITE }}
      text={t({
        en: `This service waits for the payment of the whole year: ${taka(due)}`,
        bn: `সারা বছরের পেমেন্ট বাকি আছে: ${taka(due)}। পেমেন্ট হলে কাজটি করা হবে।`,
      })}
      action={isOwn ? t('orders:payNow') : undefined}
      onPress={() => navigate('Payment_Selector', { id })}
    />
  );
}

/**
 * The children sit inside the outer Text, so label and value wrap together as one paragraph.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <Text>
    <Text style={sharedStyles.subText}>{label}:</Text> {children}
  </Text>
);

/** The health profile that the service fills in, and what a driver earns by the order. */
function Extras({ order, hasVehicle }: Pick<Props, 'order' | 'hasVehicle'>) {
  const { t, isBn } = useTexts();
  const userInfo = useAuth((session) => session.userInfo);
  const { ServiceId, VehicleId } = order;
  // Both kinds of check count alike; the button passes on which of them it was.
  const isCheck = ServiceId === serviceIds.healthCheck || ServiceId === serviceIds.fullHealthCheck;
  // Worked out from the customer's fee and the user. A result of 0 or nothing hides the badge.
  const points = driverPoints(order.customerFee, userInfo);
  // Null rather than an empty row, because an empty View would still take its share of the gap in
  // the surrounding block.
  if (!points && !(isCheck && hasVehicle)) return null;
  // Each half is tested again, since one of them is enough to get here: a driver may have points
  // on an order that is no check, and a check may bring no points.
  return (
    <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
      {isCheck && hasVehicle && (
        <IconButton
          icon="heart-pulse"
          label={t('health_profile:title')}
          disc={COLOR_WHITE}
          onPress={() => navigate('HealthProfile', { id: VehicleId, serviceId: ServiceId })}
        />
      )}
      {!!points && (
        <Text style={styles.points}>
          {isBn ? BengaliDigits(points) : points} {t({ en: 'Points', bn: 'পয়েন্ট' })}
        </Text>
      )}
    </View>
  );
}

interface LinksProps extends Pick<Props, 'reqId' | 'order' | 'row' | 'isQuotation'> {
  /**
   * Gets the state setter of Summary, so a link opens a dialog just by naming it.
   */
  onOpen: (sheet: Sheet) => void;
}

function Links({ reqId, order, row, isQuotation, onOpen }: LinksProps) {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  // A function that is asked for one right by name. It is made once from order, row and user, so
  // the links below judge by the same facts.
  const may = rightsTo({ order, row }, user);
  // A draft counts as a card only for those with the right to work on the order. For others with a
  // 'Draft' card this is false, and the link then depends on the right 'makeCard'.
  const hasCard = order.HasJobCard && (order.JobCardStatus !== 'Draft' || may('work'));
  // Both ids must be there; before the row is read this is false.
  const isAsked = !!row?.CompanyId && !!row.ParentId;
  // Being asked for a quote goes first, so an order that is also a quotation gets the longer text.
  // The result is either a text pair or a text key, and t takes both.
  const card = isAsked
    ? { en: 'Job Card (Please quote)', bn: 'জব কার্ড (কোটেশন করুন)' }
    : isQuotation
      ? 'orders:quotation'
      : 'jobCard:title';
  // Serves for opening a card and for making one; the route parameters are the same in both cases.
  const openCard = () =>
    navigate('jobCard', {
      reqId,
      vehicleType: order.VehicleType,
      isSPInitiated: order.isSpinitiatedOrder,
      isQuation: isQuotation,
    });
  // Every link has its own condition, so the row may hold none of them. The number of quotations
  // reads 0 until the row is there. The line for a passed-over order looks at HasJobCard itself
  // and not at hasCard, so a draft that is hidden from the reader still keeps that line away.
  return (
    <View style={styles.links}>
      {may('assign') && <Link text={t('orders:assign')} onPress={() => onOpen('technicians')} />}
      {!parseAdditionalInfo(order.additionalInformations ?? []).isEmpty && (
        <Link text={t('ui:details')} onPress={() => onOpen('details')} />
      )}
      {may('compare') && (
        <Link
          text={`${t('orders:quotation')} (${row?.QuotationChildCount ?? 0})`}
          isUrgent={order.orderStatus === 'Received'}
          onPress={() => onOpen('quotations')}
        />
      )}
      {(hasCard || may('makeCard')) && (
        <Link
          text={t(card)}
          isUrgent={isAsked || isQuotation}
          waits={awaitsReader({ order, row }, user)}
          onPress={openCard}
        />
      )}
      {order.IsPassedOver && !order.HasJobCard && (
        <Text style={sharedStyles.subText}>{t(cardMoves[cardStates.passedOver])}</Text>
      )}
    </View>
  );
}

interface LinkProps {
  text: string;
  /**
   * Yellow instead of the primary colour, for text and arrow alike.
   */
  isUrgent?: boolean;
  /** Something in it waits for the user. */
  waits?: boolean;
  onPress: () => void;
}

function Link({ text, isUrgent, waits, onPress }: LinkProps) {
  const color = isUrgent ? COLOR_YELLOW : COLOR_PRIMARY;
  return (
    <Touchable onPress={onPress} style={styles.link}>
      {waits && <TodoDot />}
      <Text style={[sharedStyles.defaultBoldText, { color }]}>{text}</Text>
      <Icon name="chevron-right" size={20} color={color} />
    </Touchable>
  );
}

/**
 * Pressable parts are at least 44 high to be easy to hit, and the links wrap when they don't fit
 * in one line. The points need the hidden overflow, as iOS otherwise paints a Text's background
 * past its rounded corners.
 */
const styles = StyleSheet.create({
  block: { gap: 4, padding: CONTENT_SPACING, backgroundColor: COLOR_GRAY_100 },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  name: { flexShrink: 1 },
  columns: { flexDirection: 'row', gap: CONTENT_SPACING },
  customer: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  points: {
    ...sharedStyles.defaultBoldText,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: RADIUS.card,
    overflow: 'hidden',
    backgroundColor: COLOR_YELLOW,
  },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: RADIUS.control,
    backgroundColor: COLOR_WHITE,
  },
});
