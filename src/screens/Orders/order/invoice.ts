/*
 * Works out the sums of an order's bill and hands them, with a table and its style, to
 * invoicePaper, which makes the page. The fee is what remains after cashback, so the total before
 * it is rebuilt first, and tax and net are split from that total.
 */
import { paperDay } from '#/i18n/dates';
import { toPaisa } from '#/i18n/numbers';
import { invoicePaper, paymentStatus, safe } from '#/records/invoicePaper';
import { cashbackOff, type OrderListItem, type OrderProcessHistory } from '#/records/orders';

interface Invoice {
  requestId: number;
  order: OrderProcessHistory;
  /** Without it nobody knows what is paid, and nothing is said of it. */
  row?: OrderListItem;
  vehicle?: string | null;
  /** Of the garage's own paper, on which its head is printed already. */
  isPlain: boolean;
}

/**
 * A share of the total, which already contains it: 1000 splits into 50 and 950, and nothing is
 * added on top.
 */
const VAT = 0.05;

const line = (name: string, amount: number) => `<tr><td></td><td>${name}</td><td>${toPaisa(amount)}</td></tr>`;

/** The bill of an order, on one page. */
export function invoiceHtml({ row, ...invoice }: Invoice) {
  const { orderDate, customerFee: fee, serviceEnglishName } = invoice.order;
  const cashback = cashbackOff(row);
  const total = fee + cashback;
  const vat = toPaisa(total * VAT);
  // Taken from the rounded tax, so that both lines add up to the total: 999.5 - 49.98 = 949.52.
  // Rounding each share by itself could leave them a paisa apart.
  const net = toPaisa(total - vat);
  return invoicePaper({
    ...invoice,
    number: paperDay(orderDate, 'YYYYMMDD'),
    refers: paperDay(orderDate, 'DD/MM/YYYY'),
    total: fee,
    status: paymentStatus(invoice.order, row),
    style: `
      th, .number { text-align: center; }
      .service { width: 230px; text-align: left; }
      .total td { border-left: 0; border-right: 0; border-bottom: 0; }
      .total .sum { font-size: 16px; font-weight: bold; line-height: 1.7; border-bottom: 3px double; }`,
    table: `
      <tr><th>SL</th><th>Service Detail</th><th>Total(Tk.)</th></tr>
      <tr><td class="number">1</td><td><div class="service">${safe(serviceEnglishName)}</div></td><td>${net}</td></tr>
      ${line('Amount', net)}
      ${line('VAT', vat)}
      ${cashback ? line('Total', total) + line('Cashback', -cashback) : ''}
      <tr class="total"><td colspan="2">Total Payable Taka :</td><td class="sum">${toPaisa(fee)}</td></tr>`,
  });
}
