/*
 * Lists the user's orders page by page, with tabs for orders and quotations when the user works
 * for a garage. The chosen tab, the filters and the current day make up the query, so changing one
 * of them asks anew without an explicit reload. Only when nothing in the query would change must
 * the list be refetched by hand, which both pulling and pressing the current tab take care of.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { sharedStyles } from '#/components/basics/styles';
import { Tabs } from '#/components/choices/Tabs';
import { ListSkeleton } from '#/components/lists/ListSkeleton';
import { LoadedList } from '#/components/lists/LoadedList';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { worksForGarage } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { useToday } from '#/state/clock';
import { useAuth, useSettings, useUserIs } from '#/state/session';
import { isFiltered, noFilters, queryOf } from './filters';
import { OrderCard } from './OrderCard';
import { OrderFilterPanel } from './OrderFilterPanel';

type Kind = 'orders' | 'quotations';

/** The orders that concern the user, and for a garage the quotations that it is asked for. */
export default function MyOrders() {
  const { t } = useTexts();
  const settings = useSettings();
  const forGarage = useUserIs(worksForGarage);
  // Part of the query, so the back end is told which language the user has set.
  const language = useAuth(({ userInfo }) => userInfo?.CurrentLanguage);
  const [kind, setKind] = useState<Kind>('orders');
  const [filters, setFilters] = useState(noFilters);
  const today = useToday();
  const isQuotation = kind === 'quotations';

  // IsQuotationChild comes last, so it wins over a key of the same name from the filters.
  const pages = usePages(
    ApiEndpoints.GET_MY_ORDERS,
    (pageNumber) => ({ pageNumber, language, ...queryOf(filters, today), IsQuotationChild: isQuotation }),
    ({ OrderList }) => OrderList,
  );
  /** Advertising on the own car is followed elsewhere. */
  const rows = pages.rows.filter(({ ServiceId }) => ServiceId !== serviceIds.bodyShare);

  // The sort order is tested apart from isFiltered, because startOver resets it too.
  const isUnfiltered = !isFiltered(filters) && !filters.oldestFirst;
  // Serves both pulling the list and resetting the panel. With filters set, clearing them changes
  // the query and that loads the list; with none set, nothing would change, so it refetches and
  // returns the promise.
  function startOver() {
    setFilters(noFilters);
    return isUnfiltered ? pages.refetch() : undefined;
  }
  // Pressing the tab that is already open reloads it, since setting the same kind again would do
  // nothing.
  function choose(next: Kind) {
    if (next === kind) void pages.refetch();
    else setKind(next);
  }

  // Users without the tabs stay with orders, as nothing else changes the kind. Changes from the
  // panel are merged into the latest filters, so a partial change leaves the others alone.
  return (
    <View style={sharedStyles.mainContainer}>
      {forGarage && (
        <Tabs
          tabs={[
            { value: 'orders', label: 'orders:order' },
            { value: 'quotations', label: 'orders:quotation' },
          ]}
          selected={kind}
          onChange={choose}
        />
      )}
      <LoadedList
        // Another question is another list, which begins at its top.
        key={JSON.stringify([kind, filters])}
        from={pages}
        rows={rows}
        keyOf={({ RequestId }) => RequestId}
        onPull={startOver}
        waiting={<ListSkeleton row={[sharedStyles.card, { height: 158, padding: 12 }]} />}
        empty={<Notice icon="shopping-outline" text={t(isQuotation ? 'orders:no_quotation' : 'orders:no_order')} />}
      >
        {(order) => <OrderCard order={order} settings={settings} isQuotation={isQuotation} />}
      </LoadedList>
      <OrderFilterPanel
        filters={filters}
        onChange={(changes) => setFilters((known) => ({ ...known, ...changes }))}
        onReset={startOver}
      />
      <BottomNavBar active="orders" />
    </View>
  );
}
