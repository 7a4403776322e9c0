/*
 * Shows a garage's sales as a paged list, with filters and totals above it and the split of a
 * single sale in a modal. Period and status go into the request, while the totals and the starting
 * date are read back from the first page of the answer. A pressed row is kept in state, which both
 * opens the modal and feeds SaleShares; closing sets it back to null. Labels stay translation keys
 * or language pairs until they are rendered.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_ORANGE, COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Toggle } from '#/components/basics/Toggle';
import { Touchable } from '#/components/basics/Touchable';
import { PeriodChoice } from '#/components/choices/PeriodChoice';
import { SelectField } from '#/components/choices/SelectField';
import { ReportList, ReportTotals, words } from '#/components/lists/ReportList';
import { Notice } from '#/components/page/Notice';
import { TitledModal } from '#/components/page/TitledModal';
import { plainTaka } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';
import { useScreen } from '#/navigation';
import type { GarageSalesRecord } from '#/records/garageReports';
import { reportDays, sinceText, type Period } from '#/records/periods';
import { useToday } from '#/state/clock';
import { technicians } from '../technicians';
import { SaleShares } from './SaleShares';

/**
 * Sent as pageSize, so 45 sales would take three requests, bringing 20, 20 and 5 rows.
 */
const PAGE = 20;

/**
 * The value goes to the server as the status filter and the label is what the user reads, so the
 * numbers must stay those that the server knows.
 */
const states: { value: number; label: AppText }[] = [
  { value: 3, label: 'jobCard:created' },
  { value: 4, label: 'jobCard:ongoing' },
  { value: 7, label: 'jobCard:done' },
];

/** What the garage has sold, and what it earned by that. */
export default function SalesReport() {
  const { t } = useTexts();
  const screen = useScreen();
  const today = useToday();
  const [period, setPeriod] = useState<Period>('today');
  // Undefined until a choice is made, so the first request names no status.
  const [status, setStatus] = useState<number>();
  const [technician, setTechnician] = useState<number>();
  // The sale whose shares are open, or null while the modal is closed. One state serves both, so
  // the modal can't be open without a sale to show.
  const [shown, show] = useState<GarageSalesRecord | null>(null);
  const title = t('vezizIdid:yourSales');
  // A layout effect runs before paint, so the default header doesn't flash up first. The title is
  // a dependency because another language gives another text.
  useLayoutEffect(
    // Its title stands on the page.
    () => screen.setOptions({ title, headerTitle: () => null, headerRight: () => <PaidSwitch /> }),
    [screen, title],
  );
  // Pages are counted from 1 here and from 0 in the request: page 1 is sent as pageIndex 0, page 3
  // as 2. The functions after that take the rows and the number of pages out of an answer. The day
  // range is worked out from today, so it moves on with the date.
  const pages = usePages(
    ApiEndpoints.GET_SP_SALES_REPORT,
    (page) => ({ pageIndex: page - 1, pageSize: PAGE, status, ...reportDays(period, today) }),
    ({ list }) => list,
    { countOf: ({ pageCount }) => pageCount },
  );
  // Totals and dates come from the first page, so they stay put while further pages are added.
  // Until it has arrived, the number of sales is shown as a dash.
  const report = pages.first;
  // Built from the dates in the answer, not from the choice alone. The header leaves this text out
  // during a fetch, so an old date doesn't stand beside a newly chosen period.
  const since = sinceText(period, report?.StartDate, report?.EndDate, 'MMM D, YY');
  // Translating during render lets the choices follow a change of language. Statuses and
  // technicians both fit, because a label may be a key or a pair of texts.
  const translated = (choices: typeof states) => choices.map(({ value, label }) => ({ value, label: t(label) }));
  const titles = { status: t('ui:status'), technician: t('ui:technician') };
  return (
    <View style={sharedStyles.mainContainer}>
      <ReportList
        from={pages}
        rows={pages.rows}
        keyOf={({ Id }) => Id}
        empty={<Notice text={t('ui:noSales')} />}
        header={
          <>
            <View>
              <Heading style={sharedStyles.textHeading}>{title}</Heading>
              <Text style={sharedStyles.subText}>Since {!pages.isFetching && since}</Text>
            </View>
            <SelectField
              title={titles.status}
              label={titles.status}
              data={translated(states)}
              selected={status}
              onChange={(chosen) => {
                setStatus(chosen);
                // Set in the same event as the status, so React renders once with both new values.
                // Choosing a period later leaves the status alone, and choosing the current period
                // again refetches, since setting an equal state would change nothing.
                setPeriod('today');
              }}
            />
            <SelectField
              title={titles.technician}
              label={titles.technician}
              data={translated(technicians)}
              selected={technician}
              onChange={setTechnician}
            />
            <PeriodChoice
              period={period}
              onChange={(chosen) => (chosen === period ? void pages.refetch() : setPeriod(chosen))}
            />
            <ReportTotals
              totals={[
                { label: 'vezizIdid:sales', value: report?.totalSales ?? '–' },
                { label: 'vezizIdid:earning', value: plainTaka(report?.totalgarageCommission) },
              ]}
            />
            <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
              <Legend color={COLOR_PRIMARY} name="vezizIdid:car" />
              <Legend color={COLOR_ORANGE} name="vezizIdid:other" />
            </View>
          </>
        }
        columns={[
          {
            name: 'vezizIdid:id',
            style: { minWidth: 62 },
            cell: ({ Id }) => (
              <>
                <Icon name="circle" size={10} color={COLOR_PRIMARY} /> {Id}
              </>
            ),
          },
          {
            name: 'vezizIdid:service',
            style: words,
            // The record holds the Bengali name in Name and the English one in EnglishName; t
            // picks by language.
            cell: ({ Name, EnglishName }) => t({ en: EnglishName, bn: Name }),
          },
          { name: 'vezizIdid:price', style: styles.amount, cell: ({ CustomerPrice }) => plainTaka(CustomerPrice) },
          {
            name: 'vezizIdid:income',
            style: styles.amount,
            cell: ({ GarageCommission }) => plainTaka(GarageCommission),
          },
        ]}
        onPress={show}
      />
      <TitledModal title={t('ui:commission')} visibility={!!shown} onRequestClose={() => show(null)}>
        {shown && <SaleShares sale={shown} />}
      </TitledModal>
    </View>
  );
}

function Legend({ color, name }: { color: string; name: AppText }) {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.flexRow, { gap: 6 }]}>
      <Icon name="circle" size={12} color={color} />
      <Text>{t(name)}</Text>
    </View>
  );
}

function PaidSwitch() {
  const { t } = useTexts();
  const [isOn, turn] = useState(false);
  return (
    <Touchable
      role="switch"
      aria-checked={isOn}
      onPress={() => turn(!isOn)}
      style={[sharedStyles.flexRow, sharedStyles.paddingHorizontal, { gap: CONTENT_SPACING / 2, minHeight: 44 }]}
    >
      <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.textWhite]}>{t('credit:paid')}</Text>
      <Toggle on={isOn} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ amount: { minWidth: 66, textAlign: 'right' } });
