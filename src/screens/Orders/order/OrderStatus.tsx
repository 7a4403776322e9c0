/*
 * Shows one order as a scrolling page with a footer, and puts a print button into the header of
 * the screen. A single read of the order and its vehicle feeds the loading frame, the summary, the
 * place and the timeline, and its `refetch` serves both the pull gesture and the summary. Printing
 * doesn't use what is on the page: it reads the order again and builds the invoice from that
 * answer.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { RefreshControl, ScrollView, View } from 'react-native';
import { useOrderAndVehicle } from '#/api/orders';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { usePull } from '#/components/lists/usePull';
import { Loaded } from '#/components/page/Loaded';
import { printHtml } from '#/device/print';
import { useTexts } from '#/i18n/texts';
import { useParams, useScreen } from '#/navigation';
import { rightsTo } from '#/records/orderRights';
import type { OrderListItem } from '#/records/orders';
import { worksForGarage } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { getSession } from '#/state/session';
import { invoiceHtml } from './invoice';
import { OrderFooter } from './OrderFooter';
import { OrderStatusSkeleton } from './OrderStatusSkeleton';
import { OrderTimeline } from './OrderTimeline';
import { Place } from './Place';
import { Summary } from './Summary';

/** What was ordered, and at which price, stands on the quotation that is chosen. */
const isRequest = (row: OrderListItem | undefined) => typeof row?.QuotationChildCount === 'number';

/** One order, for everybody who has a part in it. */
export default function OrderStatus() {
  const { t } = useTexts();
  const screen = useScreen();
  const { reqId, IsQuotationChild = false } = useParams('OrderStatus');
  const read = useOrderAndVehicle(reqId);
  const { order, row, vehicle, refetch } = read;
  const pull = usePull(refetch);
  // The flag on the order wins, even when it is false; the one from the route only stands in until
  // the order is read, so that the title has a value from the first render.
  const isQuotation = order?.IsQuotationChild ?? IsQuotationChild;
  const [isPrinting, setPrinting] = useState(false);

  // The header button is set from an effect, yet this function sees the props and state of the
  // latest render, which is why `print` isn't among the dependencies below.
  const print = useEffectEvent(async () => {
    setPrinting(true);
    const latest = await refetch();
    const { userInfo } = getSession();
    // Checked again on the fresh answer, because the order may have become a request for
    // quotations since the button was drawn. In that case nothing is printed.
    if (latest.order && !isRequest(latest.row))
      await printHtml(
        invoiceHtml({
          requestId: reqId,
          order: latest.order,
          vehicle: latest.vehicle?.fullName,
          row: latest.row,
          isPlain: worksForGarage(userInfo) && rightsTo(latest, userInfo)('work'),
        }),
      );
    setPrinting(false);
  });
  const title = t(isQuotation ? 'orders:status_title_quotation' : 'orders:status_title');
  const printLabel = t('orders:print');
  // A count of 0 makes a row a request as much as 3 does, since only the type is tested. An order
  // without a row isn't a request, so it can be printed.
  const canPrint = !!order && !isRequest(row);
  useEffect(() => {
    // The header keeps the element it was given last, so `isPrinting` has to be a dependency:
    // without it the button would never show that it is busy.
    screen.setOptions({
      title,
      headerRight: () =>
        canPrint && (
          <IconButton
            icon="printer"
            label={printLabel}
            color={COLOR_WHITE}
            isLoading={isPrinting}
            onPress={() => print()}
          />
        ),
    });
  }, [screen, title, printLabel, canPrint, isPrinting]);

  return (
    <View style={sharedStyles.mainContainer}>
      <Loaded from={read} waiting={<OrderStatusSkeleton />}>
        {(order) => (
          <>
            <ScrollView
              refreshControl={<RefreshControl colors={[COLOR_PRIMARY]} {...pull} />}
              contentContainerStyle={{ gap: CONTENT_SPACING, paddingBottom: 2 * CONTENT_SPACING }}
            >
              <Summary
                reqId={reqId}
                order={order}
                row={row}
                isQuotation={isQuotation}
                hasVehicle={!!vehicle}
                onRenew={refetch}
              />
              {order.ServiceId !== serviceIds.steadix && <Place order={order} />}
              <OrderTimeline order={order} />
            </ScrollView>
            <OrderFooter reqId={reqId} order={order} row={row} />
          </>
        )}
      </Loaded>
    </View>
  );
}
