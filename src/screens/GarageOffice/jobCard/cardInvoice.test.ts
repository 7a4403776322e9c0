/*
 * Renders a whole invoice with one service, one part and a cashback, then checks its table cell by
 * cell, its date and its sum in words.
 */
import { expect, test } from 'vitest';
import type { JobCardPartItem, JobCardServiceItem } from '#/records/jobCards';
import type { OrderListItem, OrderProcessHistory } from '#/records/orders';
import { cardInvoiceHtml } from './cardInvoice';

const service = { serviceName: 'ব্রেক', englishName: 'Brakes, front', customerPrice: 3250 } as JobCardServiceItem;
/**
 * The angle brackets show that names are escaped, and the quantity of 3 that a part's price is
 * multiplied.
 */
const part = { name: 'Pad <Unspecified>', quantity: 3, customerPrice: 4000 } as JobCardPartItem;

test('a job card’s invoice has a row for each item, and their sum in words', () => {
  const html = cardInvoiceHtml({
    requestId: 5012,
    order: { customerName: 'Rakib', customerPhone: '01711000001' } as OrderProcessHistory,
    row: { CustomerFee: 11_732, TotalFee: 11_732 } as OrderListItem,
    created: '2026-03-05T23:30:00',
    items: { serviceList: [service], taskList: [], partsPriceList: [part] },
    shares: { price: 11_732, cashback: 3518 },
    isPlain: true,
    isBn: false,
  });
  const cells = (row: string) => Array.from(row.matchAll(/<t[dh]>(.*?)<\/t[dh]>/g), ([, cell]) => cell);
  // What stands before the first row is cut off. 3250 + 3 × 4000 = 15250, and less the cashback of
  // 3518 that leaves 11732.
  expect(html.split('<tr>').slice(1).map(cells)).toEqual([
    ['Service/Parts Name', 'Quantity', 'Unit Price', 'Price'],
    ['Brakes, front', '-', '৳3250', '৳3250'],
    ['Pad &lt;Unspecified&gt;', '3', '৳4000', '৳12000'],
    ['Total', '', '', '৳15250'],
    ['Cashback', '', '', '৳-3518'],
    ['Total Payable', '', '', '৳11732'],
  ]);
  expect(html).toContain('Date : 3/5/2026');
  // In words stands what is payable, not the total before cashback.
  expect(html).toContain('In word: BDT eleven thousand seven hundred and thirty two only.');
});
