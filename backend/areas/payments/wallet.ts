/*
 * Builds the two histories of a wallet: what came in and what was spent. Both start from the
 * wallet entries of the caller's phone, where the sign of the amount tells the direction, and both
 * are cut into pages by pageOf. The incoming side also shows recharges whose slip is still
 * waiting, reshaped so that they can be sorted among the real entries.
 */
import type { RechargeHistoryItem } from '#/records/payments';
import type { Answers } from '../../answers';
import type { World } from '../../world';
import { known } from '../services';

/** In the histories, cashback is of this type. */
const CASHBACK = 7;
const RECHARGE = 1;

/**
 * An entry without a service is a recharge and gets fixed names in Bengali and English.
 */
const nameOf = (ServiceId: number | null) =>
  ServiceId ? known(ServiceId) : { ServiceName: 'রিচার্জ', EnglishName: 'Recharge' };

/** The latest come first. */
function pageOf<Row>(rows: Row[], page: number, size: number) {
  // 25 rows at 10 a page make 3 pages, and no rows make 0.
  const pageCount = Math.ceil(rows.length / size);
  // Pages count from 0 and rows must come oldest first. Of 25 rows at size 10, page 2 holds the 5
  // oldest. Reversing makes a copy, so the caller's array keeps its order.
  return { rows: rows.toReversed().slice(page * size, (page + 1) * size), pageCount };
}

const entriesOf = (phone: string, { walletEntries }: World) => walletEntries.filter((entry) => entry.phone === phone);

/** What came in, and the slips that the office has yet to look at. */
function creditsOf(phone: string, world: World): RechargeHistoryItem[] {
  const received = entriesOf(phone, world).filter(({ amount }) => amount > 0);
  // A recharge leaves this list as soon as it is paid, so it isn't shown as waiting next to the
  // entry for the money received.
  const waiting = world.recharges
    .filter((recharge) => recharge.phone === phone && recharge.slip && !recharge.isPaid)
    .map(({ RequestId, date, amount }) => ({
      requestId: RequestId,
      ServiceId: null,
      date,
      amount,
      purse: 'userCredit',
      isWaiting: true,
    }));
  // Sorted oldest first, because pageOf reverses the rows. Without the sort, the waiting slips
  // would all come before the received money, whatever their dates.
  return [...received.map((entry) => ({ ...entry, isWaiting: false })), ...waiting]
    .sort((one, other) => one.date.localeCompare(other.date))
    .map(({ requestId, ServiceId, date, amount, purse, isWaiting }) => {
      const { ServiceName, EnglishName } = nameOf(ServiceId);
      return {
        orderId: requestId,
        transactionDateTime: date,
        TransactionType: purse === 'balance' ? CASHBACK : RECHARGE,
        serviceName: ServiceName,
        serviceEnglishName: EnglishName,
        amount,
        transactionStatus: !isWaiting,
      };
    });
}

export const wallet = {
  GET_USER_CREDIT_HISTORY({ pageIndex, pageSize }, { world, phone }) {
    // This call already counts its pages from 0, unlike the deductions.
    const { rows, pageCount } = pageOf(creditsOf(phone, world), pageIndex, pageSize);
    return { list: rows, pageCount };
  },

  CREDIT_DEDUCTION_HISTORY({ PageNumber, RowsInPage }, { world, phone }) {
    const paid = entriesOf(phone, world).filter(({ amount }) => amount < 0);
    // Page numbers start at 1 here, so page 1 becomes index 0. The rows aren't sorted, so they
    // rely on the entries being stored in order of time.
    const { rows, pageCount } = pageOf(paid, PageNumber - 1, RowsInPage);
    return {
      UserCreditTransactionHistory: rows.map(({ requestId, ServiceId, date, amount, purse }) => {
        // Deductions are stored as negative amounts. The answer turns the sign, so an entry of
        // -700 is shown as 700.
        const { ServiceName, EnglishName } = nameOf(ServiceId);
        return {
          OrderId: requestId,
          TransactionDateTime: date,
          Name: ServiceName,
          EnglishName,
          PaidFromCashBack: purse === 'balance',
          Amount: -amount,
          TransactionStatus: true,
        };
      }),
      TotalPages: pageCount,
    };
  },
} satisfies Answers;
