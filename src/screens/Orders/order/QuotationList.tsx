/*
 * Opens a sheet from the bottom with two tabs, one for the quotations made for an order and one
 * for its inspections. Both lists come page by page from the same endpoint and differ in one flag
 * of the request. The tab starts on quotations and moves to inspections by itself if there are
 * none, until the user picks one. Pressing a card closes the sheet first and then opens the job
 * card of that entry.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { CheckedText } from '#/components/basics/CheckedText';
import { Chevron } from '#/components/basics/Chevron';
import { Chip } from '#/components/basics/Chip';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { StarRating } from '#/components/basics/StarRating';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Tabs } from '#/components/choices/Tabs';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledOverlay } from '#/components/page/TitledModal';
import { plainTaka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { amountsOf, type OrderListItem } from '#/records/orders';
import { useAuth } from '#/state/session';

interface Props extends Omit<OverlayProps, 'children'> {
  /** The order for which the garages were asked. */
  reqId: number;
}

/** What garages ask for an order, and the inspections made for it. */
export function QuotationList({ reqId, ...overlay }: Props) {
  const { t } = useTexts();
  // Follows the window, also when the device is turned: at a height of 800 the lists get 0.9 * 800
  // - 60 = 660, and may shrink below that.
  const { height } = useWindowDimensions();
  return (
    <TitledOverlay place="bottom" title={t('orders:quotation')} {...overlay}>
      <View style={{ height: 0.9 * height - 60, flexShrink: 1 }}>
        <Lists reqId={reqId} onLeave={overlay.onRequestClose} />
      </View>
    </TitledOverlay>
  );
}

type Kind = 'quotation' | 'inspection';
/**
 * Rows asked for at a time, in both lists.
 */
const PAGE = 10;

function Lists({ reqId, onLeave }: { reqId: number; onLeave: () => void }) {
  const { t } = useTexts();
  // Undefined until a tab is pressed. That is what lets the choice below still depend on the
  // answer.
  const [chosen, choose] = useState<Kind>();
  const quotations = useChildren(reqId, 'quotation');
  // Without a quotation the inspections are what there is to see.
  const hasNone = quotations.isSuccess && !quotations.rows.length;
  // An explicit choice wins. Without one it is 'quotation' while the first read is running or has
  // failed, and turns to 'inspection' only once that read has succeeded with no rows.
  const kind = chosen ?? (hasNone ? 'inspection' : 'quotation');
  // Must come after `kind`, which depends on the quotations alone. The third argument holds this
  // read back while the other tab is shown.
  const inspections = useChildren(reqId, 'inspection', kind === 'inspection');
  const pages = kind === 'quotation' ? quotations : inspections;

  function select(next: Kind) {
    choose(next);
    // `kind` and `pages` are those of the render in which the tab was pressed, so this holds only
    // when the open tab is pressed again: it then reads its list anew.
    if (next === kind) void pages.refetch();
  }
  return (
    <>
      <Tabs
        tabs={[
          { value: 'quotation', label: 'orders:quotation' },
          { value: 'inspection', label: { en: 'Inspection', bn: 'ইন্সপেকশন' } },
        ]}
        selected={kind}
        onChange={select}
      />
      <LoadedList
        key={kind}
        from={pages}
        rows={pages.rows}
        keyOf={({ RequestId }) => RequestId}
        empty={<Notice text={t(kind === 'quotation' ? 'orders:no_quotation' : 'orders:no_inspection')} />}
      >
        {(order) => (
          <QuotationCard
            order={order}
            isQuotation={kind === 'quotation'}
            onPress={() => {
              // The sheet is told to close before the navigation, so that it doesn't stay open
              // over the job card.
              onLeave();
              navigate('jobCard', { reqId: order.RequestId, isQuation: kind === 'quotation' });
            }}
          />
        )}
      </LoadedList>
    </>
  );
}

/**
 * Both kinds are children of the same order, hence `IsQuotationChild` is true for inspections too;
 * `IsVehicleInspection` tells them apart. `when` defaults to true, which is how the quotations are
 * read at once.
 */
function useChildren(parentId: number, kind: Kind, when = true) {
  // Selects the language alone, so other changes to the user don't matter to this list. It is part
  // of the request, like the page number.
  const language = useAuth(({ userInfo }) => userInfo?.CurrentLanguage);
  return usePages(
    ApiEndpoints.GET_MY_ORDERS,
    (pageNumber) => ({
      pageNumber,
      language,
      parentId,
      IsQuotationChild: true,
      IsVehicleInspection: kind === 'inspection',
    }),
    ({ OrderList }) => OrderList,
    { when, size: PAGE },
  );
}

interface CardProps {
  order: OrderListItem;
  /**
   * False for an inspection, which then shows neither price nor warranty nor delivery date.
   */
  isQuotation: boolean;
  onPress: () => void;
}

function QuotationCard({ order, isQuotation, onPress }: CardProps) {
  // Null or undefined reads as 'No Warranty' further down, whereas 0 would be printed as a number
  // of months.
  const months = order.WorkshopsServiceWarrantyInMonthForQuotation;
  // Divided by 1000 for a text in kilometres: 2500 is shown as '2.50 KM Away'.
  const kilometres = (order.DistanceFromWorkshopForQuotation ?? 0) / 1000;
  const { t } = useTexts();
  const { price, isUnpriced } = amountsOf(order);
  // Once it is chosen, it has a day of order like any other.
  const day = order.IsAgreed ? order.StrDeliveryDate.split(' at ')[0] : order.StrOrderDate;
  // For a chosen entry the day is what stands before ' at ': '5 May at 10:00' gives '5 May', and a
  // text without ' at ' stays whole. An empty day is shown as 'Not Provided'.
  return (
    <Touchable onPress={onPress} style={styles.card}>
      <View style={[sharedStyles.flex, { gap: 4 }]}>
        {order.IsAgreed && (
          <CheckedText style={sharedStyles.mediumBoldText}>{t({ en: 'Chosen', bn: 'বেছে নেওয়া হয়েছে' })}</CheckedText>
        )}
        {isQuotation && (
          <>
            <View style={styles.offer}>
              <Chip text={plainTaka(isUnpriced ? null : price, '৳ ')} />
              <Text>{months == null ? 'No Warranty' : `${months} month's warranty`}</Text>
            </View>
            <Text>Delivery Date: {day || 'Not Provided'}</Text>
          </>
        )}
        {!!order.WorkShopNameForQuotation && (
          <Text style={sharedStyles.mediumBoldText}>{order.WorkShopNameForQuotation}</Text>
        )}
        <View style={styles.offer}>
          <StarRating rating={order.WorkShopRatingForQuotation ?? 0} size={16} />
          <Text style={sharedStyles.smallText}>{order.WorkShopsNumberOfRatingForQuotation ?? 0} Rating</Text>
        </View>
        {!!order.WorkshopAddressForQuotation && (
          <Text style={sharedStyles.subText}>{order.WorkshopAddressForQuotation}</Text>
        )}
        <Text style={sharedStyles.touchableText}>{kilometres.toFixed(2)} KM Away</Text>
      </View>
      <Chevron />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING,
    padding: CONTENT_SPACING,
    borderRadius: RADIUS.card,
    backgroundColor: COLOR_GRAY_100,
  },
  offer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
