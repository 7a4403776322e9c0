import { paperDay } from '#/i18n/dates';
import { toPaisa } from '#/i18n/numbers';
import { invoicePaper, safe } from '#/records/invoicePaper';
import { amountsOf, type OrderListItem, type OrderProcessHistory } from '#/records/orders';
import { serviceIds } from '#/records/services';

interface Invoice {
  requestId: number;
  order: OrderProcessHistory;
  /** Without it nobody knows what is paid, and nothing is said of it. */
  row?: OrderListItem;
  vehicle?: string | null;
  /** Of the garage's own paper, on which its head is printed already. */
  isPlain: boolean;
}

const VAT = 0.05;

/** How the payment stands. It asks for money only when some is owed. */
function statusOf({ order, row }: Pick<Invoice, 'order' | 'row'>) {
  if (order.orderStatus === 'Cancelled') return 'Status: Cancelled';
  if (!row) return '';
  const { price, due } = amountsOf(row);
  if (!due) return `Status: ${row.Paid ? 'Paid' : 'Unpaid'}`;
  // It is paid at the pump.
  if (row.ServiceId === serviceIds.refuel) return '';
  const rest = due < price ? `, BDT ${toPaisa(due)} left` : '';
  return `Status: Unpaid${rest}<br><br>Please pay at Torvana app.`;
}

/** The bill of an order, on one page. */
export function invoiceHtml({ row, ...invoice }: Invoice) {
  const { orderDate, customerFee: fee, serviceEnglishName } = invoice.order;
  const vat = toPaisa(fee * VAT);
  const net = toPaisa(fee - vat);
  return invoicePaper({
    ...invoice,
    number: paperDay(orderDate, 'YYYYMMDD'),
    refers: paperDay(orderDate, 'DD/MM/YYYY'),
    total: fee,
    status: statusOf({ order: invoice.order, row }),
    style: `
      th, .number { text-align: center; }
      .service { width: 230px; text-align: left; }
      .total td { border-left: 0; border-right: 0; border-bottom: 0; }
      .total .sum { font-size: 16px; font-weight: bold; line-height: 1.7; border-bottom: 3px double; }`,
    table: `
      <tr><th>SL</th><th>Service Detail</th><th>Total(Tk.)</th></tr>
      <tr><td class="number">1</td><td><div class="service">${safe(serviceEnglishName)}</div></td><td>${net}</td></tr>
      <tr><td></td><td>Amount</td><td>${net}</td></tr>
      <tr><td></td><td>VAT</td><td>${vat}</td></tr>
      <tr class="total"><td colspan="2">Total Payable Taka :</td><td class="sum">${toPaisa(fee)}</td></tr>`,
  });
}
