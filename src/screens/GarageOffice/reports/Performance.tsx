/*
 * Shows a table of completed work with its time, revenue and rating for a chosen period. The
 * period and today's date give a first and a last day, and the midnights of both go along with the
 * request for each page, so another period asks for other pages. The table scrolls sideways within
 * the screen where the window is narrower than its columns need.
 */
import { useLayoutEffect, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { usePages, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_BLACK } from '#/components/basics/colors';
import { CONTENT_SPACING, FontName, sharedStyles } from '#/components/basics/styles';
import { PeriodChoice } from '#/components/choices/PeriodChoice';
import { SelectField } from '#/components/choices/SelectField';
import { ReportList } from '#/components/lists/ReportList';
import { Notice } from '#/components/page/Notice';
import { midnight } from '#/i18n/dates';
import { plainTaka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useScreen } from '#/navigation';
import { daysOf, type Period } from '#/records/periods';
import { ENGINEERS } from '#/records/staff';
import { useToday } from '#/state/clock';
import { perHour } from './perHour';

const PAGE = 20;
/** The six columns need more room than a phone has side by side. */
const TABLE = 740;
/** Black, unlike the titles of other pages. */
const title = { fontFamily: FontName, fontWeight: '500', color: COLOR_BLACK } as const;

/** Who has done what in a period, how long it took and what it brought. */
export default function Performance() {
  const { t } = useTexts();
  const { width } = useWindowDimensions();
  const screen = useScreen();
  // A layout effect runs before the screen is painted, so the header isn't seen in another style
  // first.
  useLayoutEffect(() => screen.setOptions({ headerTitleStyle: title }), [screen]);
  const [period, setPeriod] = useState<Period>('today');
  const [technician, setTechnician] = useState<number>();
  // Only employees of the type ENGINEERS are asked for. One without a name appears in the choice
  // by their Id.
  const people = useRead(ApiEndpoints.GET_MANY_GARAGE_EMPLOYEE, { EmployeeType: ENGINEERS });
  // Both days are worked out anew at each render instead of being kept as state, so they can't
  // disagree with the period or with the day that useToday gives.
  const { start, end } = daysOf(period, useToday());
  // Page 1 is sent as PageNumber 0. The rows and the number of pages both come from the same
  // answer, as list and pageCount.
  const pages = usePages(
    ApiEndpoints.GET_PERF_HISTORY,
    (page) => ({ PageNumber: page - 1, PageSize: PAGE, StartDate: midnight(start), EndDate: midnight(end) }),
    ({ list }) => list,
    { countOf: ({ pageCount }) => pageCount },
  );
  // Setting the period that is already set would change nothing, so choosing it again reads the
  // pages anew. Pulling the list calls this with 'today': if today is shown it is read again, from
  // any other period the table goes over to today.
  const choose = (chosen: Period) => (chosen === period ? pages.refetch() : setPeriod(chosen));
  const column = { width: 100 };
  // The content is as wide as the window, but never less than TABLE: a window of 390 gets 740 and
  // scrolls, one of 1024 is filled. inSight is reckoned from the window instead, less the spacing
  // on both sides. A row without an Id gets its key from its time, name and service together.
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={[sharedStyles.bgGray, sharedStyles.padding, { paddingBottom: 0 }]}>
        <SelectField
          title={t({ en: 'Select Technician', bn: 'টেকনিশিয়ান সিলেক্ট করুন' })}
          label={t('ui:technician')}
          from={people}
          data={(people.data?.list ?? []).map(({ Id, Name }) => ({ value: Id, label: Name || String(Id) }))}
          selected={technician}
          onChange={setTechnician}
        />
        <PeriodChoice period={period} onChange={choose} />
      </View>
      <ScrollView horizontal persistentScrollbar contentContainerStyle={{ width: Math.max(width, TABLE) }}>
        <ReportList
          from={pages}
          rows={pages.rows}
          keyOf={({ Id, Name, ServiceName, RequestTime }) => Id ?? [RequestTime, Name, ServiceName].join()}
          empty={<Notice text={t({ en: 'No completed work found', bn: 'কাজের কোনো তথ্য পাওয়া যায়নি' })} />}
          inSight={width - 2 * CONTENT_SPACING}
          onPull={() => choose('today')}
          columns={[
            { name: 'edit_profile:name', style: column, cell: ({ Name }) => Name },
            {
              name: 'vezizIdid:service',
              style: { flex: 1 },
              cell: ({ ServiceName, ServiceEnglishName }) => t({ en: ServiceEnglishName, bn: ServiceName }),
            },
            {
              name: 'ui:time',
              style: column,
              // Work without a recorded time is shown as 0 Hours.
              cell: ({ ElapsedTimeInHours }) => `${ElapsedTimeInHours ?? 0} Hours`,
            },
            {
              name: { en: 'Revenue', bn: 'রেভিনিউ' },
              style: { minWidth: 100 },
              cell: ({ CommissionAmount }) => plainTaka(CommissionAmount),
            },
            {
              name: { en: 'Revenue/Hour', bn: 'রেভিনিউ/আওয়ার' },
              style: { minWidth: 110 },
              cell: (work) => `৳${perHour(work)}/hr`,
            },
            { name: { en: 'Rating', bn: 'রেটিং' }, style: { width: 60 }, cell: ({ Rating }) => Rating || '-' },
          ]}
        />
      </ScrollView>
    </View>
  );
}
