/*
 * Shows fuel sales page by page under a filter, with totals on top and the commission of a tapped
 * sale in a modal. The filter drives it all: once it says whose sales are meant, it becomes the
 * question of a paged read, and a changed question brings another report. Until then, or when the
 * phone number is rejected, the list is given no rows and no error, and the header tells what is
 * wrong.
 */
import { hashKey } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';
import { isRefusal, usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { ReportList, ReportTotals, words } from '#/components/lists/ReportList';
import { Notice } from '#/components/page/Notice';
import { TitledModal } from '#/components/page/TitledModal';
import { plainTaka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { paymentTypes, type FuelSalesRecord } from '#/records/fuel';
import { sinceText } from '#/records/periods';
import { useToday } from '#/state/clock';
import { FuelCommissionDetails } from './FuelCommissionDetails';
import { FuelSalesFilterHeader } from './FuelSalesFilterHeader';
import { reportQuestion, saysWhose, vehicleFilters, type SalesFilter } from './salesFilter';

/** What the attendant's station has sold, and what it earned by that. */
export default function VezizIdidSalesReport() {
  const { t } = useTexts();
  const [filter, setFilter] = useState<SalesFilter>({
    vehicles: vehicleFilters.all,
    phone: '',
    company: null,
    payment: 0,
    period: 'today',
  });
  // The tapped sale; null keeps the modal closed.
  const [shown, show] = useState<FuelSalesRecord | null>(null);
  const today = useToday();
  const isComplete = saysWhose(filter);
  // The day is part of the question, so the report is asked for anew when today changes while the
  // screen is open.
  const pages = usePages(
    ApiEndpoints.GET_FLEXI_FUEL_SALES_REPORTS,
    (page) => reportQuestion(filter, page, today),
    ({ list }) => list,
    { countOf: ({ pageCount }) => pageCount, when: isComplete },
  );
  // Takes only the fields that change; the others stay as they are.
  function change(chosen: Partial<SalesFilter>) {
    const next = { ...filter, ...chosen };
    setFilter(next);
    // The choice that holds already reads the report anew.
    const isSame = hashKey([reportQuestion(next, 1, today)]) === hashKey([reportQuestion(filter, 1, today)]);
    // A new question is read by itself, so refetching is only for one that stayed the same, as
    // when the period in use is tapped again. The questions are compared, not the filters, because
    // a filter may change without changing what is asked. An incomplete filter, before or after,
    // is never refetched.
    if (isSame && isComplete && saysWhose(next)) void pages.refetch();
  }

  // With an incomplete filter the totals are left blank, whatever pages may still hold.
  const report = isComplete ? pages.first : undefined;
  // The back end's message is matched word for word. With any other wording the refusal would
  // reach the list as an ordinary error.
  const isInvalid = isRefusal(pages.error) && pages.error.message === 'Invalid Phone Number';
  const hasReport = isComplete && !isInvalid;

  // Without a report the list gets a copy of pages with no error and no next page, so it neither
  // shows a failure nor loads further. In the header, loading comes before invalid: a corrected
  // number isn't called wrong while it is being checked.
  return (
    <View style={sharedStyles.mainContainer}>
      <ReportList
        from={hasReport ? pages : { ...pages, error: null, hasNextPage: false }}
        rows={hasReport ? pages.rows : []}
        keyOf={({ Id }) => Id}
        empty={
          <Notice
            text={t(
              isComplete
                ? 'ui:noSales'
                : {
                    en: 'First enter the owner’s phone number or choose a company',
                    bn: 'আগে মালিকের ফোন নাম্বার বা কোম্পানি দিন',
                  },
            )}
          />
        }
        header={
          <>
            <FuelSalesFilterHeader
              filter={filter}
              onChange={change}
              search={pages.isFetching ? 'loading' : isInvalid ? 'invalid' : 'found'}
            />
            <ReportTotals
              totals={[
                { label: 'vezizIdid:sales', value: report?.salesCount ?? '–' },
                { label: 'vezizIdid:earning', value: plainTaka(report?.totalEarning) },
              ]}
            />
            <Text style={sharedStyles.subText}>
              * Since {!pages.isFetching && sinceText(filter.period, report?.startDate, report?.endDate)}
            </Text>
          </>
        }
        columns={[
          { name: 'vezizIdid:id', style: { minWidth: 62 }, cell: ({ ServiceRequestId }) => ServiceRequestId },
          {
            name: { en: 'Customer', bn: 'গ্রাহক' },
            style: words,
            // An empty company name falls back to the user's name too, which ?? would not do.
            cell: ({ CompanyName, UserName }) => CompanyName || UserName,
          },
          {
            name: 'vezizIdid:price',
            style: { minWidth: 112 },
            // Whatever isn't cash is labelled as balance.
            cell: ({ Earning, PaymentType }) =>
              `${plainTaka(Earning)} (${t(PaymentType === paymentTypes.cash ? 'fuel_assistant:cash' : 'fuel_assistant:balance')})`,
          },
          {
            name: { en: 'Type', bn: 'টাইপ' },
            style: { minWidth: 62, textAlign: 'right' },
            cell: ({ FuelType }) => FuelType?.toUpperCase() || '-',
          },
        ]}
        onPress={show}
      />
      <TitledModal title={t('ui:commission')} visibility={!!shown} onRequestClose={() => show(null)}>
        {shown && <FuelCommissionDetails sale={shown} />}
      </TitledModal>
    </View>
  );
}
