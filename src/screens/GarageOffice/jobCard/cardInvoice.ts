import { nowText, paperDay } from '#/i18n/dates';
import { plainTaka } from '#/i18n/numbers';
import { invoicePaper, paymentStatus, safe } from '#/records/invoicePaper';
import type { JobCardPartItem, JobCardServiceItem } from '#/records/jobCards';
import type { OrderListItem, OrderProcessHistory } from '#/records/orders';

interface Invoice {
  requestId: number;
  order: OrderProcessHistory;
  /** The order as lists have it, which knows what is paid; without it nothing is said of that. */
  row?: OrderListItem;
  /** When the card was begun. */
  created: string;
  vehicle?: string | null;
  items: { serviceList: JobCardServiceItem[]; taskList: JobCardServiceItem[]; partsPriceList: JobCardPartItem[] };
  /** What the customer pays of it all, and what Torvana does because he waits. */
  shares: { price: number; cashback: number };
  isPlain: boolean;
  /** The language in which the work is named. */
  isBn: boolean;
}

/** What a card says is a number may be none. */
const amount = (taka: number) => safe(plainTaka(taka));

const row = (name: string, quantity: string | number, price: number, sum = price) =>
  `<tr><td>${safe(name)}</td><td>${safe(quantity)}</td><td>${amount(price)}</td><td>${amount(sum)}</td></tr>`;

const sum = (name: string, amount: number) =>
  `<tr><td>${name}</td><td></td><td></td><td>${plainTaka(amount)}</td></tr>`;

/** The bill of a job card, item by item. */
export function cardInvoiceHtml({ items, shares, row: order, created, isBn, ...invoice }: Invoice) {
  const { price, cashback } = shares;
  const services = [...items.serviceList, ...items.taskList].map(({ serviceName, englishName, customerPrice }) =>
    row((isBn ? serviceName : englishName) || serviceName, '-', customerPrice),
  );
  const parts = items.partsPriceList.map(({ name, quantity, customerPrice }) =>
    row(name, quantity, customerPrice, customerPrice * quantity),
  );
  return invoicePaper({
    ...invoice,
    number: paperDay(nowText(), 'YYYYMMDD'),
    refers: paperDay(created, 'M/D/YYYY'),
    total: price,
    status: paymentStatus(invoice.order, order),
    style: `
      th { background: #eee; }
      th:first-child, td:first-child { width: 70%; text-align: left; }`,
    table: [
      '<tr><th>Service/Parts Name</th><th>Quantity</th><th>Unit Price</th><th>Price</th></tr>',
      ...services,
      ...parts,
      sum('Total', price + cashback),
      ...(cashback ? [sum('Cashback', -cashback), sum('Total Payable', price)] : []),
    ].join(''),
  });
}
