import { nowText, paperDay } from '#/i18n/dates';
import { AmountInWords, toPaisa } from '#/i18n/numbers';
import { invoiceHeaderImageUrl } from '#/settings';
import { amountsOf, type OrderListItem, type OrderProcessHistory } from './orders';
import { serviceIds } from './services';

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/** Names and addresses come from outside, and must stay texts. */
export const safe = (text: string | number | null | undefined) =>
  String(text ?? '').replace(/[&<>"']/g, (sign) => escapes[sign]!);

const DRIVER = 2;

/** How the payment stands. It asks for money only when some is owed. */
export function paymentStatus(order: OrderProcessHistory, row: OrderListItem | undefined) {
  if (order.orderStatus === 'Cancelled') return 'Status: Cancelled';
  if (!row || order.IsQuotationChild) return '';
  const { price, due } = amountsOf(row);
  if (!due) return `Status: ${row.Paid ? 'Paid' : 'Unpaid'}`;
  // It is paid at the pump.
  if (row.ServiceId === serviceIds.refuel) return '';
  const rest = due < price ? `, BDT ${toPaisa(due)} left` : '';
  return `Status: Unpaid${rest}<br><br>Please pay at Torvana app.`;
}

interface Paper {
  requestId: number;
  order: OrderProcessHistory;
  /** The day in its number, and the one that it refers to, as they are written. */
  number: string;
  refers: string;
  vehicle?: string | null;
  /** Of the garage's own paper, on which its head is printed already. */
  isPlain: boolean;
  /** The table of what is charged, and how that looks. */
  table: string;
  style: string;
  /** What is to be paid all in all. */
  total: number;
  /** How the payment stands. */
  status: string;
}

/** The page that every invoice is written on. It is in English, as papers of garages are. */
export function invoicePaper({ requestId, order, number, refers, vehicle, isPlain, ...paper }: Paper) {
  const { customerName, customerPhone, serviceProviderName, workShopAddress, technicianPhone } = order;
  const [contact, cell] =
    order.CallOption === DRIVER ? [order.driverName, order.driverPhone] : [customerName, customerPhone];
  const garage = [serviceProviderName, workShopAddress].filter(Boolean).map((part) => `${safe(part)} | `);
  const lines = [
    `Invoice No: ${number}/${safe(requestId)}`,
    `Invoice Date: ${paperDay(nowText(), 'M/D/YYYY')}`,
    '',
    'To,',
    `Mr/Mrs. ${safe(customerName)}`,
    `Address: ${safe(order.orderDeliveryAddress)}`,
    '',
    `Attn:${safe(contact)} | Cell No: ${safe(cell)}`,
    `Ref : Order No : ${safe(requestId)}, Date : ${refers}${vehicle ? '' : ' ,'}`,
    ...(vehicle ? [`Vehicle Model: ${safe(vehicle)},`] : []),
  ];
  return `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <title>Invoice ${safe(requestId)}</title>
    <style>
      @page { size: A4; margin: 12mm; }
      body { margin: 0; font: 14px/1.5 'Hind Siliguri', sans-serif; color: #1b262c; }
      header { text-align: center; }
      header img { width: 100%; }
      .plain { height: 50px; }
      table { width: 100%; border-collapse: collapse; border: 1px solid; }
      th, td { padding: 5px; border: 1px solid; text-align: right; overflow-wrap: anywhere; }
      footer { margin-top: 5em; border-top: 1px solid; }
      ${paper.style}
    </style>
  </head>
  <body>
    <header>${isPlain ? '<div class="plain"></div>' : `<img src="${safe(invoiceHeaderImageUrl)}" alt="Image" title="Image">`}</header>
    <p>${lines.join('<br>')}</p>
    <table>
      ${paper.table}
    </table>
    <small>* Total payment amount includes 5% vat on service charges</small>
    <p>
      In word: BDT ${AmountInWords(paper.total)} only.<br>
      ${paper.status}
    </p>
    <footer><p>${garage.join('')}${safe(technicianPhone)}</p></footer>
  </body>
</html>`;
}
