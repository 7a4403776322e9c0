/*
 * Checks the invoice as a reader would see it: read merges changes into one sample order, calls
 * invoiceHtml and strips the style and tags, so the tests compare plain text. The last test takes
 * the raw HTML instead, because there the markup itself matters.
 */
import { expect, test } from 'vitest';
import type { OrderListItem, OrderProcessHistory } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { invoiceHtml } from './invoice';

const order = {
  orderDate: '2026-03-05T23:30:00',
  customerFee: 1234,
  customerName: 'Rakib',
  customerPhone: '01711000001',
  driverName: null,
  driverPhone: null,
  serviceEnglishName: 'Car Wash',
} as OrderProcessHistory;

/** What can be read on it, without its style. */
const read = (change: Partial<OrderProcessHistory> = {}, more: Partial<Parameters<typeof invoiceHtml>[0]> = {}) =>
  invoiceHtml({ requestId: 5001, order: { ...order, ...change }, isPlain: false, ...more })
    .replace(/<style>[^]*<\/style>/, '')
    .replace(/<br>/g, '\n')
    .replace(/<[^>]*>/g, ' ')
    .replace(/ +/g, ' ');

// Net and tax must add up to the total after rounding: 5% of 999.5 is 49.975, shown as 49.98,
// which leaves 949.52. The words use whole taka, so 999.5 reads as one thousand while the figure
// keeps its half.
test.each([
  [1000, '950', '50', '1000', 'one thousand'],
  [1234, '1172.3', '61.7', '1234', 'one thousand two hundred and thirty four'],
  [333, '316.35', '16.65', '333', 'three hundred and thirty three'],
  [999.5, '949.52', '49.98', '999.5', 'one thousand'],
  [0, '0', '0', '0', 'zero'],
])('%d taka are %s and a tax of %s', (customerFee, net, vat, total, words) => {
  const text = read({ customerFee });
  expect(text).toContain(`Amount ${net}`);
  expect(text).toContain(`VAT ${vat}`);
  expect(text).toContain(`Total Payable Taka : ${total} `);
  expect(text).toContain(`BDT ${words} only.`);
});

// The sample order is placed at 23:30 without a time zone, so a shift between zones could move it
// to another day. CallOption 2 leaves name and number blank here, since the sample has no driver.
test('names whom to call, and the order by its day in Bangladesh', () => {
  expect(read()).toContain('Invoice No: 20260305/5001');
  expect(read()).toContain('Attn:Rakib | Cell No: 01711000001\nRef : Order No : 5001, Date : 05/03/2026 ,');
  expect(read({ CallOption: 2 })).toContain('Attn: | Cell No: \n');
  expect(read({}, { vehicle: 'Toyota Allion 2017' })).toContain(
    'Date : 05/03/2026\nVehicle Model: Toyota Allion 2017,',
  );
});

test.each<[string, Partial<OrderProcessHistory>, Partial<OrderListItem> | undefined, string]>([
  ['what is owed', {}, { CustomerFee: 1234 }, 'Status: Unpaid Please pay at Torvana app.'],
  ['the rest', {}, { CustomerFee: 234, TotalFee: 1234 }, 'Status: Unpaid, BDT 234 left Please pay at Torvana app.'],
  ['nothing when it is paid', {}, { CustomerFee: 1234, Paid: true }, 'Status: Paid'],
  ['nothing for a cancelled order', { orderStatus: 'Cancelled' }, { CustomerFee: 1234 }, 'Status: Cancelled'],
  ['nothing for fuel, which is paid at the pump', {}, { CustomerFee: 1234, ServiceId: serviceIds.refuel }, 'only.'],
  ['nothing when that is not known', {}, undefined, 'only.'],
])('asks for %s', (_what, change, row, end) => {
  const text = read(change, { row: row as OrderListItem }).replace(/\s+/g, ' ');
  // Tied to the end of the text, so a row that expects 'only.' also proves that no status follows
  // the amount in words.
  expect(text.split('In word: ')[1]!.trim()).toMatch(new RegExp(`${end}$`));
});

// The tax is reckoned before the cashback: 769 + 231 = 1000, of which 50 is VAT, not 5% of 769.
test('names the cashback of who waits, and what he pays himself', () => {
  const row = { CustomerFee: 769, TotalFee: 769, HasCashBack: true, CashBackAmount: 231 } as OrderListItem;
  const text = read({ customerFee: 769 }, { row }).replace(/\s+/g, ' ');
  expect(text).toContain('Amount 950 VAT 50 Total 1000 Cashback -231 Total Payable Taka : 769 ');
});

test('nothing that somebody has typed becomes part of the page', () => {
  const typed = '<img src=x onerror=alert(1)> & "Sons"';
  const html = invoiceHtml({
    requestId: 1,
    order: { ...order, customerName: typed, orderDeliveryAddress: typed, serviceProviderName: typed },
    vehicle: typed,
    isPlain: true,
  });
  expect(html).not.toContain('<img');
  // Four values are typed but five escaped copies are expected, so a value printed twice must be
  // escaped in both places.
  expect(html.match(/&lt;img src=x onerror=alert\(1\)&gt; &amp; &quot;Sons&quot;/g)).toHaveLength(5);
});
