/*
 * Lists the batches of parts on which the user can bid, narrowed by status, trade and days. The
 * filter from useFeedFilter is the one state that all of these share: tabs, Trade and Days change
 * it through choose and setDays, and Lists turns it into the query. Each card gets the filter
 * along with its batch. The footer leads to the user's own parts and stays in place while the
 * filter or the list is loading.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { Tabs } from '#/components/choices/Tabs';
import { DateRangeSheet } from '#/components/fields/DateRangeSheet';
import { LoadedList } from '#/components/lists/LoadedList';
import { Footer } from '#/components/page/Footer';
import { Notice } from '#/components/page/Notice';
import { slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { BidFeedFilter } from '#/records/bidding';
import { isSupplier } from '#/records/roles';
import { useUserIs } from '#/state/session';
import { RequisitionBatchCard } from '../RequisitionBatchCard';
import { feedChoices, feedQuery, useFeedFilter } from './feedFilter';

/** The lists of parts for which prices are wanted. It is the home of suppliers. */
export default function BidFeed() {
  const { t } = useTexts();
  // The filter can be missing at first. Until it is there, a loader stands in for the controls and
  // the list, so no query goes out with a filter that would change at once.
  const { filter, choose, setDays } = useFeedFilter();
  return (
    <View style={sharedStyles.mainContainer}>
      {filter ? (
        <>
          <Tabs
            tabs={feedChoices.selectedStatus}
            selected={filter.selectedStatus}
            onChange={(status) => choose('selectedStatus', status)}
          />
          <View style={styles.narrower}>
            <Trade selected={filter.selectedFilterType} onChange={(trade) => choose('selectedFilterType', trade)} />
            <Days {...filter.range} onChange={setDays} />
          </View>
          <Lists filter={filter} />
        </>
      ) : (
        <Loader />
      )}
      <Footer>
        <PositiveButton text={t('menu:parts')} onPress={() => navigate('PartsManagement')} />
      </Footer>
    </View>
  );
}

interface TradeProps {
  selected: number;
  onChange: (trade: number) => void;
}

/** Garages bid, too, but only suppliers say what they deal in. */
function Trade(choice: TradeProps) {
  // The role hook below stands first in its condition, so it runs on every render whatever it
  // answers. Moving it behind another condition would break React's rule on the order of hooks.
  const { t } = useTexts();
  return (
    useUserIs(isSupplier) && (
      <ChoiceRow
        icon="shape-outline"
        label={t('garage:parts_title')}
        options={feedChoices.selectedFilterType.map(({ value, label }) => ({ value, label: t(label) }))}
        {...choice}
      />
    )
  );
}

/**
 * The two days belong together: the sheet sets both, and the clear button sets both to null. That
 * is why the code below tests startDate alone before it writes the range.
 */
interface DaysProps {
  startDate: string | null;
  endDate: string | null;
  onChange: (startDate: string | null, endDate: string | null) => void;
}

/** When the parts were asked for. */
function Days({ startDate, endDate, onChange }: DaysProps) {
  const { t } = useTexts();
  // Only the open sheet is state here. The chosen days live in the filter, and they are stored as
  // the text that slashedDay makes of them, which the button shows as it is.
  const [isPicking, setPicking] = useState(false);
  return (
    <View style={sharedStyles.flexRow}>
      <Touchable aria-haspopup="dialog" onPress={() => setPicking(true)} style={styles.days}>
        <Icon name="calendar" size={20} color={COLOR_GRAY} />
        <Text>{startDate ? `${startDate} - ${endDate}` : t('ui:allDates')}</Text>
      </Touchable>
      {startDate && <IconButton icon="close" size={20} label={t('ui:allDates')} onPress={() => onChange(null, null)} />}
      <DateRangeSheet
        title={t('ui:selectDates')}
        confirmText={t('ui:done')}
        onChange={({ start, end }) => onChange(slashedDay(start), slashedDay(end))}
        visibility={isPicking}
        onRequestClose={() => setPicking(false)}
      />
    </View>
  );
}

function Lists({ filter }: { filter: BidFeedFilter }) {
  const { t } = useTexts();
  // The query depends on the role as well as on the filter, since only suppliers are offered the
  // choice of trade.
  const query = feedQuery(filter, useUserIs(isSupplier));
  // Nobody tells a supplier that a list is taken, or open again.
  const read = useRead(ApiEndpoints.GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING, query, { when: useIsFocused() });
  // Rows fall back to an empty list while nothing has been read or the answer holds no list. The
  // reading itself is passed along too, so LoadedList can tell loading and failure from a list
  // that is really empty.
  return (
    <LoadedList
      from={read}
      rows={read.data?.list ?? []}
      keyOf={({ Id }) => Id}
      empty={<Notice icon="car-cog" text={t('garage:noRequisition')} />}
    >
      {(batch) => <RequisitionBatchCard batch={batch} filter={filter} />}
    </LoadedList>
  );
}

const styles = StyleSheet.create({
  narrower: { paddingHorizontal: CONTENT_SPACING },
  days: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, minHeight: 44 },
});
