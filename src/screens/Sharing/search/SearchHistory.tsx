/*
 * Lists the searches that the server returns for one resource type and opens a bottom sheet with
 * the details of the one that is pressed. The rows come from a single read, and pressing one puts
 * its entry into the shown state, from which the sheet takes both its visibility and its content.
 * Kind draws the picture and name in the row as well as in the sheet, just in different sizes.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Chevron } from '#/components/basics/Chevron';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { byTheClock, parseDate, shortDate } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import type { SearchHistoryEntry } from '#/records/sharing';
import { kinds } from '../kinds';
import { searchedTimes } from '../match/searchedTimes';
import { ValueLine } from '../ValueLine';

/** The user's latest searches of one kind, and what came of each. */
export default function SearchHistory() {
  const { t, isBn } = useTexts();
  // A route without a resourceType gives null here, and that null goes into the request as it is.
  const { resourceType = null } = useParams('rsHistory');
  // Asks for a first page of ten entries; nothing on this page raises pageNumber.
  const read = useRead(ApiEndpoints.RESOURCE_SEARCH_HISTORY, {
    ResourceType: resourceType,
    pageSize: 10,
    pageNumber: 1,
  });
  // Holds the whole entry rather than its Id, so the sheet needs no second read. Setting it to
  // null closes the sheet and removes Details with it.
  const [shown, show] = useState<SearchHistoryEntry | null>(null);
  return (
    <>
      <LoadedList
        from={read}
        rows={read.data?.List ?? []}
        keyOf={({ Id }) => Id}
        style={sharedStyles.bgGray}
        empty={<Notice icon="clock-outline" text={t({ en: 'Nothing found', bn: 'পাওয়া যায়নি' })} />}
      >
        {(search) => {
          // The result is checked before use, so a search whose date can't be read still gets its
          // row, just without the date.
          const from = parseDate(search.FromDate);
          return (
            <Touchable
              aria-haspopup="dialog"
              onPress={() => show(search)}
              style={[sharedStyles.row, sharedStyles.card]}
            >
              <Kind of={search} size={32} />
              {from && <Text style={sharedStyles.subText}>{shortDate(from, isBn)}</Text>}
              <Chevron />
            </Touchable>
          );
        }}
      </LoadedList>
      <TitledBottomSheet light title={t('ui:details')} visibility={!!shown} onRequestClose={() => show(null)}>
        {shown && <Details search={shown} />}
      </TitledBottomSheet>
    </>
  );
}

function Kind({ of: { ResourceType }, size }: { of: SearchHistoryEntry; size: number }) {
  const { t } = useTexts();
  // A ResourceType that has no entry in kinds gives undefined. Nothing is drawn then, where
  // reading kind.picture would throw and take the whole list down.
  const kind = kinds[ResourceType];
  return (
    kind && (
      <>
        <Image source={kind.picture} style={{ width: size, height: size, resizeMode: 'contain' }} />
        <Text style={[sharedStyles.mediumSemiBoldText, { flexGrow: 1 }]}>{t(kind.name)}</Text>
      </>
    )
  );
}

/**
 * Shows the times in one of two forms. An entry with dayTime gets one line for each pair that
 * searchedTimes returns; an entry without it gets FromTime and ToTime, provided both are there.
 * Below that, an entry that isn't Accepted says that nobody was found, while the bill and the
 * duration need both Accepted and Hired.
 */
function Details({ search }: { search: SearchHistoryEntry }) {
  const { t, isBn } = useTexts();
  // Day gets a line from 2 on: with a Day of 3 the total reads 3, while 1 or a missing value
  // leaves the line out.
  const { Day, FromDate, ToDate, FromTime, ToTime, IsRecurring, Accepted, Hired, Bill, Duration } = search;
  // The two dates stand or fall together: if either can't be parsed, neither line is shown.
  const [from, to] = [parseDate(FromDate), parseDate(ToDate)];
  return (
    <View style={{ padding: CONTENT_SPACING }}>
      <View style={{ alignItems: 'center', marginBottom: CONTENT_SPACING }}>
        <Kind of={search} size={100} />
      </View>
      {!!Day && Day > 1 && <ValueLine label={t({ en: 'Total Days', bn: 'মোট দিন' })} value={Day} />}
      {from && to && (
        <>
          <ValueLine label={t({ en: 'Start Date', bn: 'শুরু করার তারিখ' })} value={shortDate(from, isBn)} />
          <ValueLine label={t({ en: 'End Date', bn: 'শেষ হবার তারিখ' })} value={shortDate(to, isBn)} />
        </>
      )}
      {search.dayTime &&
        searchedTimes(search, t, isBn).map(([day, hours]) => <ValueLine key={day} label={day} value={hours} />)}
      {!search.dayTime && FromTime && ToTime && (
        <>
          <ValueLine label={t({ en: 'From', bn: 'আরম্ভের সময়' })} value={byTheClock(FromTime)} />
          <ValueLine label={t({ en: 'To', bn: 'শেষের সময়' })} value={byTheClock(ToTime)} />
        </>
      )}
      <ValueLine
        label={t({ en: 'Regular', bn: 'নিয়মিত' })}
        value={t(IsRecurring ? 'edit_profile:techn_yes' : 'edit_profile:techn_no')}
      />
      <Heading style={[sharedStyles.marginVertical, !Accepted && sharedStyles.centeredText]}>
        {t({ en: 'Search result', bn: 'ফলাফল' })}
      </Heading>
      {!Accepted && <Text style={sharedStyles.centeredText}>{t({ en: 'None found', bn: 'কাউকে পাওয়া যায়নি' })}</Text>}
      {Accepted && Hired && (
        <>
          <ValueLine label={t({ en: 'Total Bill', bn: 'মোট বিল' })} value={Bill} />
          <ValueLine label={t({ en: 'Duration', bn: 'মোট সময়' })} value={Duration} />
        </>
      )}
    </View>
  );
}
