/*
 * Lists the movements of the wallet page by page: one list for what came in, one for what was
 * spent. Both work alike: usePages turns a page number into a request and picks the rows and the
 * page count from the answer, LoadedList draws them, and Row gives them a common look. They differ
 * in the field names and page numbering of their endpoints, and in that only the incoming list
 * puts the status into words.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_BORDER, COLOR_ORANGE, COLOR_SUCCESS } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { moment } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';

/**
 * Rows per request, for both lists.
 */
const PAGE = 20;
/**
 * The TransactionType that marks a row as cashback; every other type is worded as a recharge.
 */
const CASHBACK = 7;

/** What came into the wallet. */
export function RechargeHistoryList() {
  const { t } = useTexts();
  // This endpoint counts its pages from 0: page 1 is asked for as pageIndex 0, page 2 as pageIndex
  // 1. The deduction list sends the page number unchanged.
  const pages = usePages(
    ApiEndpoints.GET_USER_CREDIT_HISTORY,
    (page) => ({ pageIndex: page - 1, pageSize: PAGE }),
    ({ list }) => list,
    { countOf: ({ pageCount }) => pageCount },
  );
  // The key is joined from four fields, as in "12,<time>,7,50" for a cashback of 50 on order 12.
  // Rows that agree in all four would get the same key.
  return (
    <LoadedList
      from={pages}
      rows={pages.rows}
      keyOf={({ orderId, transactionDateTime, TransactionType, amount }) =>
        [orderId, transactionDateTime, TransactionType, amount].join()
      }
      empty={<Notice text={t('credit:no_history')} />}
    >
      {({ transactionDateTime, TransactionType, serviceName, serviceEnglishName, amount, transactionStatus }) => {
        const isCashback = TransactionType === CASHBACK;
        // Only the word for a finished movement depends on the type; an unfinished one is
        // "pending" in both cases.
        const settled = isCashback ? t('credit:paid') : t('credit:approved');
        return (
          <Row
            when={transactionDateTime}
            name={
              <Text style={sharedStyles.valueText}>
                {isCashback && t({ en: '[Cashback] ', bn: '[ক্যাশব্যাক] ' })}
                {t({ en: serviceEnglishName, bn: serviceName })}
              </Text>
            }
            amount={amount}
            isSettled={transactionStatus}
            status={transactionStatus ? settled : t('credit:pending')}
          />
        );
      }}
    </LoadedList>
  );
}

/** What was paid with it. */
export function CreditDeductionList() {
  const { t } = useTexts();
  const pages = usePages(
    ApiEndpoints.CREDIT_DEDUCTION_HISTORY,
    (page) => ({ PageNumber: page, RowsInPage: PAGE }),
    ({ UserCreditTransactionHistory }) => UserCreditTransactionHistory,
    { countOf: ({ TotalPages }) => TotalPages },
  );
  // PaidFromCashBack belongs to the key: one order may draw equal amounts from both balances at
  // the same time, and those two rows must stay apart. No status is passed, so the colour of the
  // amount alone shows whether the deduction is settled. The line naming the balance borrows the
  // pending style for its orange, whatever the status.
  return (
    <LoadedList
      from={pages}
      rows={pages.rows}
      keyOf={({ OrderId, TransactionDateTime, PaidFromCashBack, Amount }) =>
        [OrderId, TransactionDateTime, PaidFromCashBack, Amount].join()
      }
      empty={<Notice text={t('credit:no_history')} />}
    >
      {({ OrderId, TransactionDateTime, Name, EnglishName, PaidFromCashBack, Amount, TransactionStatus }) => (
        <Row
          when={TransactionDateTime}
          name={
            <>
              <Text numberOfLines={1} style={sharedStyles.valueText}>
                (Order#{OrderId}) {t({ en: EnglishName, bn: Name })}
              </Text>
              <Text style={styles.pending}>
                {PaidFromCashBack ? t('order_service:cashback') : t({ en: 'Recharge balance', bn: 'রিচার্জ ব্যালেন্স' })}
              </Text>
            </>
          }
          amount={Amount}
          isSettled={TransactionStatus}
        />
      )}
    </LoadedList>
  );
}

interface RowProps {
  when: string;
  /**
   * Placed directly in a View, so it has to be made of Text elements; React Native doesn't allow a
   * bare string there.
   */
  name: ReactNode;
  amount: number;
  isSettled: boolean;
  /**
   * Left out where the colour says enough.
   */
  status?: string;
}

function Row({ when, name, amount, isSettled, status }: RowProps) {
  // Amount and status share one colour: green when settled, orange until then.
  const colour = isSettled ? styles.settled : styles.pending;
  // The empty second argument replaces the currency sign, as "Tk" already follows the amount.
  return (
    <View style={styles.row}>
      <View style={sharedStyles.flex}>
        <Text style={[sharedStyles.smallBoldText, sharedStyles.subText]}>{moment(when)}</Text>
        {name}
      </View>
      <View style={{ alignItems: 'flex-end' }}>
        <Text style={[sharedStyles.defaultBoldText, colour]}>{taka(amount, '')} Tk</Text>
        {status && <Text style={[sharedStyles.defaultBoldText, colour]}>{status}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: CONTENT_SPACING,
    paddingBottom: CONTENT_SPACING,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
  settled: { color: COLOR_SUCCESS },
  pending: { color: COLOR_ORANGE },
});
