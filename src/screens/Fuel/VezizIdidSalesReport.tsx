import { hashKey } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRefusal, usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_BORDER } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { TitledModal } from '#/components/page/TitledModal';
import { paperDay } from '#/i18n/dates';
import { plainTaka } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';
import { paymentTypes, type FuelSalesRecord } from '#/records/fuel';
import { FuelCommissionDetails } from './FuelCommissionDetails';
import { FuelSalesFilterHeader } from './FuelSalesFilterHeader';
import { datePresets, reportQuestion, saysWhose, vehicleFilters, type SalesFilter } from './salesFilter';

/** What the attendant's station has sold, and what it earned by that. */
export default function VezizIdidSalesReport() {
  const { t } = useTexts();
  const [filter, setFilter] = useState<SalesFilter>({
    vehicles: vehicleFilters.all,
    phone: '',
    company: null,
    payment: 0,
    days: { id: '01' },
  });
  const [shown, show] = useState<FuelSalesRecord | null>(null);
  const { days } = filter;
  const isComplete = saysWhose(filter);
  const pages = usePages(
    ApiEndpoints.GET_FLEXI_FUEL_SALES_REPORTS,
    (page) => reportQuestion(filter, page),
    ({ list }) => list,
    { countOf: ({ pageCount }) => pageCount, when: isComplete },
  );
  function change(chosen: Partial<SalesFilter>) {
    const next = { ...filter, ...chosen };
    setFilter(next);
    // The choice that holds already reads the report anew.
    const isSame = hashKey([reportQuestion(next, 1)]) === hashKey([reportQuestion(filter, 1)]);
    if (isSame && isComplete && saysWhose(next)) void pages.refetch();
  }

  const report = isComplete ? pages.first : undefined;
  const isInvalid = isRefusal(pages.error) && pages.error.message === 'Invalid Phone Number';
  const hasReport = isComplete && !isInvalid;
  const preset = datePresets.find(({ id }) => id === days.id)?.label.en;
  const since = preset ?? `${paperDay(report?.startDate ?? '')} to ${paperDay(report?.endDate ?? '')}`;

  return (
    <View style={sharedStyles.mainContainer}>
      <LoadedList
        from={hasReport ? pages : { ...pages, error: null, hasNextPage: false }}
        rows={hasReport ? pages.rows : []}
        keyOf={({ Id }) => Id}
        empty={
          <Notice
            text={t(
              isComplete
                ? { en: 'No sales found', bn: 'কোনো বিক্রয় পাওয়া যায়নি' }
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
            <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
              <Total label="vezizIdid:sales" value={report?.salesCount ?? '–'} />
              <Total label="vezizIdid:earning" value={plainTaka(report?.totalEarning)} />
            </View>
            <Text style={sharedStyles.subText}>* Since {!pages.isFetching && since}</Text>
            <View style={styles.row}>
              {(['vezizIdid:id', customer, 'vezizIdid:price', { en: 'Type', bn: 'টাইপ' }] as AppText[]).map(
                (heading, place) => (
                  <Text key={place} style={[sharedStyles.defaultBoldText, columns[place]]}>
                    {t(heading)}
                  </Text>
                ),
              )}
            </View>
          </>
        }
      >
        {(sale) => <FuelSalesRow sale={sale} onPress={() => show(sale)} />}
      </LoadedList>
      <TitledModal
        title={t({ en: 'Commission Details', bn: 'কমিশন ডিটেলস' })}
        visibility={!!shown}
        onRequestClose={() => show(null)}
      >
        {shown && <FuelCommissionDetails sale={shown} />}
      </TitledModal>
    </View>
  );
}

const customer = { en: 'Customer', bn: 'গ্রাহক' };

const Total = ({ label, value }: { label: AppText; value: string | number }) => {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.card, sharedStyles.padding, sharedStyles.flex]}>
      <Text style={sharedStyles.subText}>{t(label)}</Text>
      <Text style={sharedStyles.textHeading}>{value}</Text>
    </View>
  );
};

function FuelSalesRow({ sale, onPress }: { sale: FuelSalesRecord; onPress: () => void }) {
  const { t } = useTexts();
  const { ServiceRequestId, CompanyName, UserName, Earning, PaymentType, FuelType } = sale;
  const paid = t(PaymentType === paymentTypes.cash ? 'fuel_assistant:cash' : 'fuel_assistant:balance');
  const cells = [
    ServiceRequestId,
    CompanyName || UserName,
    `${plainTaka(Earning)} (${paid})`,
    FuelType?.toUpperCase() ?? '-',
  ];
  return (
    <Touchable aria-haspopup="dialog" onPress={onPress} style={styles.row}>
      {cells.map((cell, place) => (
        <Text key={place} numberOfLines={1} style={columns[place]}>
          {cell}
        </Text>
      ))}
    </Touchable>
  );
}

const columns = [{ width: 62 }, { flex: 1 }, { width: 112 }, { width: 62, textAlign: 'right' }] as const;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    minHeight: 44,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
});
