import { paperDay } from '#/i18n/dates';
import { AmountInWords, toPaisa } from '#/i18n/numbers';
import { amountsOf, type OrderListItem, type OrderProcessHistory } from '#/records/orders';
import { invoiceHeaderImageUrl } from '#/settings';

interface Invoice {
  requestId: number;
  order: OrderProcessHistory;
  /** Without it nobody knows what is paid, and nothing is said of it. */
  row?: OrderListItem;
  vehicle?: string;
  /** Of the garage's own paper, on which its head is printed already. */
  isPlain: boolean;
}

const VAT = 0.05;
const DRIVER = 2;

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
/** Names and addresses come from outside, and must stay texts. */
const safe = (text: string | number | null | undefined) =>
  String(text ?? '').replace(/[&<>"']/g, (sign) => escapes[sign]!);

/** How the payment stands. It asks for money only when some is owed. */
function statusOf({ order, row }: Pick<Invoice, 'order' | 'row'>) {
  if (order.orderStatus === 'Cancelled') return 'Status: Cancelled';
  if (!row) return '';
  const { price, due } = amountsOf(row);
  if (!due) return `Status: ${row.Paid ? 'Paid' : 'Unpaid'}`;
  const rest = due < price ? `, BDT ${toPaisa(due)} left` : '';
  return `Status: Unpaid${rest}<br><br>Please pay at Torvana app.`;
}

/** The bill of an order, on one page. It is in English, as papers of garages are. */
export function invoiceHtml({ requestId, order, row, vehicle, isPlain }: Invoice) {
  const { orderDate, customerName, customerPhone, serviceProviderName, workShopAddress, technicianPhone } = order;
  const fee = order.customerFee;
  const vat = toPaisa(fee * VAT);
  const net = toPaisa(fee - vat);
  const [contact, cell] =
    order.CallOption === DRIVER ? [order.driverName, order.driverPhone] : [customerName, customerPhone];
  const garage = [serviceProviderName, workShopAddress].filter(Boolean).map((part) => `${safe(part)} | `);
  const lines = [
    `Invoice No: ${paperDay(orderDate, 'YYYYMMDD')}/${safe(requestId)}`,
    `Invoice Date: ${paperDay(new Date().toISOString(), 'M/D/YYYY')}`,
    '',
    'To,',
    `Mr/Mrs. ${safe(customerName)}`,
    `Address: ${safe(order.orderDeliveryAddress)}`,
    '',
    `Attn:${safe(contact)} | Cell No: ${safe(cell)}`,
    `Ref : Order No : ${safe(requestId)}, Date : ${paperDay(orderDate, 'DD/MM/YYYY')}${vehicle ? '' : ' ,'}`,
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
      th, .number { text-align: center; }
      .service { width: 230px; text-align: left; }
      .total td { border-left: 0; border-right: 0; border-bottom: 0; }
      .total .sum { font-size: 16px; font-weight: bold; line-height: 1.7; border-bottom: 3px double; }
      footer { margin-top: 5em; border-top: 1px solid; }
    </style>
  </head>
  <body>
    <header>${isPlain ? '<div class="plain"></div>' : `<img src="${safe(invoiceHeaderImageUrl)}" alt="Image" title="Image">`}</header>
    <p>${lines.join('<br>')}</p>
    <table>
      <tr><th>SL</th><th>Service Detail</th><th>Total(Tk.)</th></tr>
      <tr><td class="number">1</td><td><div class="service">${safe(order.serviceEnglishName)}</div></td><td>${net}</td></tr>
      <tr><td></td><td>Amount</td><td>${net}</td></tr>
      <tr><td></td><td>VAT</td><td>${vat}</td></tr>
      <tr class="total"><td colspan="2">Total Payable Taka :</td><td class="sum">${toPaisa(fee)}</td></tr>
    </table>
    <small>* Total payment amount includes 5% vat on service charges</small>
    <p>
      In word: BDT ${AmountInWords(fee)} only.<br>
      ${statusOf({ order, row })}
    </p>
    <footer><p>${garage.join('')}${safe(technicianPhone)}</p></footer>
  </body>
</html>`;
}
