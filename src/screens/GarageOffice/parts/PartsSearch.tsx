/*
 * Searches the offers of parts page by page and shows them as rows. The typed text and the filters
 * are state from which the query is built, so changing either asks a new question; look sets both
 * together and serves the filter sheet as well as pulling the list. The filters are edited in an
 * overlay that works on its own draft, and new parts are added through AddPartSheet. useBaskets
 * puts two buttons into the header and marks the first when there are unseen bids.
 */
import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePages, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_400, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { TodoDot } from '#/components/basics/TodoDot';
import { SearchField } from '#/components/fields/SearchField';
import { LoadedList } from '#/components/lists/LoadedList';
import { useReadOnReturn } from '#/components/lists/useReadOnReturn';
import { Footer } from '#/components/page/Footer';
import { HeaderButton } from '#/components/page/HeaderButtons';
import { Notice } from '#/components/page/Notice';
import { TitledOverlay } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams, useScreen } from '#/navigation';
import { ownGarage } from '#/records/garages';
import { anyParts, isNarrowed, partSources, partsQuery, type PartsFilters } from '#/records/stock';
import { useAuth } from '#/state/session';
import { addNewParts, AddPartSheet } from './AddPartSheet';
import { PartRow } from './PartRow';
import { PartsFilter } from './PartsFilter';

/**
 * Rows asked for per page, sent as PageSize.
 */
const PAGE = 10;

/** Finds a part among what garages and suppliers have, to buy it or to put it on a job card. */
export default function PartsSearch({ wanted = anyParts }: { wanted?: PartsFilters }) {
  const { t } = useTexts();
  // Handed to each row and to the sheet for new parts, so the job card stays attached whichever
  // way a part is chosen.
  const card = useParams('productSearch');
  const garage = useAuth(({ userInfo }) => ownGarage(userInfo));
  const [text, setText] = useState('');
  // The wanted filters count only for the first render; after that this state is the truth, and a
  // changed prop has no effect.
  const [filters, setFilters] = useState(wanted);
  const [isFiltering, setFiltering] = useState(false);
  const [isAdding, setAdding] = useState(false);
  useBaskets();
  /** Too little is wanted yet for an empty list to mean that there is nothing. */
  const isVague = text.length < 3 && !isNarrowed(filters);
  const { source } = filters;
  // Choosing any source leaves nothing out, so it is turned into null before the check. Otherwise
  // the icon would show an active filter although the list isn't limited by source.
  const leavesOut = isNarrowed({ ...filters, source: source === partSources.any ? null : source });
  // The page number is sent one lower than usePages counts: page 3 goes out as PageNum 2 with 10
  // rows. An answer without TotalPages gives Infinity, so a missing total isn't taken for the end
  // of the list.
  const pages = usePages(
    ApiEndpoints.GET_PRODUCTS,
    (page) => ({ ...partsQuery(text, filters), ServiceProviderId: garage, PageNum: page - 1, PageSize: PAGE }),
    ({ SPPartsPriceListResult }) => SPPartsPriceListResult,
    { countOf: ({ SPPartsPriceResult }) => SPPartsPriceResult?.TotalPages ?? Infinity },
  );
  useReadOnReturn(pages);
  const filter = t('garage:parts_filter_title');
  const search = t('garage:search_placeholder');
  /** The same question is asked again, too. */
  function look(wanted: PartsFilters, wantedText = text) {
    // Both are set in the same call, so text and filters change in one render and no question is
    // asked with the new text and the old filters.
    setText(wantedText);
    setFilters(wanted);
    // Compared by content, because filters usually arrive as a new object even when nothing in
    // them differs. The values of text and filters are still those from before the two setters,
    // which is what the comparison needs.
    const isSame = wantedText === text && JSON.stringify(wanted) === JSON.stringify(filters);
    // Setting equal values changes no question, so it has to be asked again by hand. A different
    // one follows from the new state, and a refetch here would still repeat the old question. The
    // promise is returned for whoever started the search.
    return isSame ? pages.refetch() : undefined;
  }
  /** Whoever pulls the list wants to begin anew; how far he goes for a part stays. */
  const startOver = () => look({ ...anyParts, source: null, range: filters.range }, '');
  // The sheet closes at once, without waiting for the answer, hence the void.
  const apply = (wanted: PartsFilters) => {
    void look(wanted);
    setFiltering(false);
  };
  // The key joins both ids, as the Id alone may occur in several offers: Id 7 with PartsPriceId 12
  // gives "7 12". The magnifier stands above the loader only while the search is vague, that is
  // with fewer than 3 characters and no narrowing filter.
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={[sharedStyles.overList, styles.bar]}>
        <View style={sharedStyles.flex}>
          <SearchField label={search} value={text} onChangeText={setText} />
        </View>
        <IconButton
          icon={leavesOut ? 'filter-check' : 'filter-variant'}
          label={leavesOut ? t({ en: `${filter}: on`, bn: `${filter}: চালু` }) : filter}
          color={COLOR_PRIMARY}
          aria-haspopup="dialog"
          onPress={() => setFiltering(true)}
        />
      </View>
      <LoadedList
        from={pages}
        rows={pages.rows}
        keyOf={({ Id, PartsPriceId }) => `${Id} ${PartsPriceId}`}
        onPull={startOver}
        waiting={
          <>
            {isVague && (
              <View style={sharedStyles.centered}>
                <Icon name="magnify" size={72} color={COLOR_GRAY_400} />
              </View>
            )}
            <Loader />
          </>
        }
        empty={<Notice icon="shopping-outline" text={t('garage:parts_not_found')} />}
      >
        {(part) => <PartRow part={part} card={card} />}
      </LoadedList>
      <Footer>
        <PositiveButton text={t(addNewParts)} onPress={() => setAdding(true)} />
      </Footer>
      <TitledOverlay place="bottom" title={filter} visibility={isFiltering} onRequestClose={() => setFiltering(false)}>
        <PartsFilter filters={filters} isLoading={pages.isLoading} onApply={apply} />
      </TitledOverlay>
      <AddPartSheet card={card} visibility={isAdding} onRequestClose={() => setAdding(false)} />
    </View>
  );
}

/** The ways to what the garage has asked suppliers for, and to what it may bid on itself. */
function useBaskets() {
  const { t } = useTexts();
  const screen = useScreen();
  // Asked only while this screen is in front, so a screen lying under others doesn't go on
  // reading.
  const unseen = useRead(ApiEndpoints.BID_UNSEEN_LIST, {}, { when: useIsFocused() });
  // An answer not yet there and an empty list both count as no news.
  const hasNews = !!unseen.data?.list?.length;
  const own = t('garage:requisitions');
  const news = t({ en: 'new bids', bn: 'নতুন বিড এসেছে' });
  const bids = t('garage:myBid');
  // A layout effect runs before the screen is painted, so the buttons don't appear a moment late.
  // All that the header shows is in the dependencies; left out, hasNews would leave an outdated
  // dot. The news is also put into the label, because the dot says nothing to a screen reader.
  useLayoutEffect(() => {
    screen.setOptions({
      headerRight: () => (
        <>
          <HeaderButton
            icon="basket"
            label={hasNews ? `${own}, ${news}` : own}
            onPress={() => navigate('ProductSourcing')}
          >
            {hasNews && <TodoDot style={styles.dot} />}
          </HeaderButton>
          <HeaderButton icon="basket-outline" label={bids} onPress={() => navigate('productBidList')} />
        </>
      ),
    });
  }, [screen, hasNews, own, news, bids]);
}

/**
 * The dot is positioned absolutely, so its coming and going doesn't move the basket.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    paddingRight: CONTENT_SPACING / 2,
  },
  dot: { position: 'absolute', top: 8, right: 6 },
});
