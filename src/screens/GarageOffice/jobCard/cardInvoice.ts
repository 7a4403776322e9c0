import { nowText, paperDay } from '#/i18n/dates';
import { plainTaka } from '#/i18n/numbers';
import { invoicePaper, safe } from '#/records/invoicePaper';
import type { JobCardPartItem, JobCardServiceItem } from '#/records/jobCards';
import type { OrderProcessHistory } from '#/records/orders';

interface Invoice {
  requestId: number;
  order: OrderProcessHistory;
  isPaid: boolean;
  /** When the card was begun. */
  created: string;
  vehicle?: string | null;
  items: { serviceList: JobCardServiceItem[]; taskList: JobCardServiceItem[]; partsPriceList: JobCardPartItem[] };
  total: number;
  isPlain: boolean;
  /** The language in which the work is named. */
  isBn: boolean;
}

const row = (name: string, quantity: string | number, price: number, sum = price) =>
  `<tr><td>${safe(name)}</td><td>${quantity}</td><td>${plainTaka(price)}</td><td>${plainTaka(sum)}</td></tr>`;

/** The bill of a job card, item by item. */
export function cardInvoiceHtml({ items, total, isPaid, created, isBn, ...invoice }: Invoice) {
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
    total,
    status: isPaid ? 'Status: Paid' : 'Status: Unpaid<br><br>Please pay at Torvana app.',
    style: `
      th { background: #eee; }
      th:first-child, td:first-child { width: 70%; text-align: left; }`,
    table: [
      '<tr><th>Service/Parts Name</th><th>Quantity</th><th>Unit Price</th><th>Price</th></tr>',
      ...services,
      ...parts,
      `<tr><td>Total</td><td></td><td></td><td>${plainTaka(total)}</td></tr>`,
    ].join(''),
  });
}
