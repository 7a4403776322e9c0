import type { Page } from '@playwright/test';
import {
  anotherPhone,
  breakCall,
  choosePicture,
  expect,
  next,
  openScreens,
  press,
  pressDay,
  pressBack,
  sentTo,
  startOn,
  test,
  TRIES,
} from './app';

const customer = '01711000001';
test.use({ user: customer });

test('a buyer describes parts, opens one again as he left it, and asks for them once though the answer was lost', async ({
  page,
  backend,
}) => {
  await startOn(page, { name: 'CustomerReq' });
  await next(page);
  await page.getByRole('button', { name: 'Create Requisition' }).last().click();
  const sheet = page.getByRole('dialog', { name: 'Parts Type' });
  await page.getByRole('radio', { name: 'SUV' }).click();
  await page.getByRole('textbox', { name: 'Vehicle Model' }).fill('RAV4');
  await next(page);
  await press(page, 'Add Parts');
  await expect(sheet.getByRole('button', { name: 'Next' })).toBeDisabled();
  await sheet.getByRole('button', { name: /^Parts Name/ }).click();
  await sheet.getByRole('radio', { name: 'Brake', exact: true }).click();
  await sheet.getByRole('radio', { name: 'Brake Disc' }).click();
  await next(page);
  // A whole name that was typed is picked.
  await sheet.getByRole('textbox', { name: /^Parts Manufacturer/ }).fill('brembo');
  await sheet.getByRole('tab', { name: 'Others' }).click();
  await sheet.getByRole('textbox', { name: 'Count' }).fill('৪');
  await sheet.getByRole('radio', { name: 'Others', exact: true }).click();
  await next(page);
  const note = sheet.getByRole('textbox', { name: 'Note' });
  await note.fill('Call 01711000001');
  await expect(sheet.getByRole('button', { name: 'Add now' })).toBeDisabled();
  await note.fill('Front, both sides');
  await choosePicture(page, 'Upload Image');
  await expect.poll(() => backend.world.files).toHaveLength(1);
  await press(page, 'Add now');

  await press(page, 'Edit: Brake Disc');
  const maker = sheet.getByRole('textbox', { name: /^Parts Manufacturer/ });
  await expect(maker).toHaveValue('brembo');
  await maker.fill('Den');
  await sheet.getByRole('button', { name: 'Denso' }).click();
  await next(page);
  await expect(note).toHaveValue('Front, both sides');
  await expect(sheet.getByRole('img', { name: 'Picture' })).toBeVisible();
  await press(page, 'Update');
  await expect(page.getByText('Brake Disc (4)')).toBeVisible();

  // Whoever had chosen another vehicle asks for all parts for this one.
  await pressBack(page);
  await page.getByRole('radio', { name: 'Car', exact: true }).click();
  await next(page);
  await breakCall(page, 'CREATE_PARTS_REQUISITION_BATCH', 'lost', 1);
  await press(page, 'Submit');
  await expect(page.getByText('Requsition Success')).toBeVisible();
  expect(await sentTo(page, 'CREATE_PARTS_REQUISITION_BATCH')).toHaveLength(1);
  const [list] = backend.world.partsLists.filter(({ buyer }) => buyer === customer);
  expect(list).toMatchObject({
    BatchName: 'Car-RAV4-Parts',
    parts: [
      {
        part: {
          ManufacturerName: 'Denso',
          NumberOfParts: 4,
          Country: 0,
          VehicleType: 1,
          Note: 'Front, both sides',
          ImageLink: `${backend.url}/files/${backend.world.files[0]}`,
          ExpectedDateToBeDelivered: null,
        },
      },
    ],
  });
});

/** What the latest message of that title leads to. */
async function openNews(page: Page, title: string) {
  await openScreens(page, { name: 'Home_Screen' }, { name: 'notifications' });
  await page.getByRole('button', { name: title }).first().click();
}

const five = { Brake: ['Brake Pad', 'Brake Disc'], Engine: ['Radiator'], Lights: ['Headlight'], Electric: ['Battery'] };
const LIST = /^Car-Axio-Parts/;

test('five parts are asked for at once; the buyer takes one supplier’s bid on all, then the other’s on one', async ({
  page,
  backend,
}) => {
  test.slow();
  await startOn(page, { name: 'ProductSourcing' });
  await page.getByRole('button', { name: 'Create Requisition' }).last().click();
  await page.getByRole('radio', { name: 'Car', exact: true }).click();
  await page.getByRole('textbox', { name: 'Vehicle Model' }).fill('Axio');
  await next(page);
  for (const [category, parts] of Object.entries(five))
    for (const part of parts) {
      await press(page, 'Add Parts');
      await page.getByRole('button', { name: /^Parts Name/ }).click();
      await page.getByRole('radio', { name: category, exact: true }).click();
      await page.getByRole('radio', { name: part, exact: true }).click();
      await next(page);
      await next(page);
      await press(page, 'Add now');
    }
  await press(page, 'Submit');
  await expect(page.getByText('Requsition Success')).toBeVisible();

  // One supplier finds the list in his feed, and bids on all of it.
  const nurul = await anotherPhone(page, '01711000006', backend);
  await nurul.goto('/');
  const onFeed = (supplier: Page) => supplier.getByRole('button', { name: LIST });
  await onFeed(nurul).click();
  for (const part of Object.values(five).flat()) {
    await nurul.getByRole('button', { name: `${part} (1)` }).click();
    await nurul.getByRole('textbox', { name: 'Price(Per item)' }).fill('1055');
    await press(nurul, 'Update');
  }
  await press(nurul, 'Bid');
  await expect(nurul.getByText('Requsition Success')).toBeVisible();

  // The other is told of each part, and bids on one.
  const karim = await anotherPhone(page, '01715330142', backend);
  await karim.goto('/');
  await openNews(karim, 'পার্টস দরকার');
  await press(karim, 'Bid');
  await karim.getByRole('textbox', { name: 'Price(Per item)' }).fill('990');
  await karim.getByRole('button', { name: /^Estimated Delivery Date/ }).click();
  await press(karim, 'Next month');
  await pressDay(karim, 28);
  await next(karim);
  await press(karim, 'Submit Bid');
  await expect(karim.getByText('Requsition Success')).toBeVisible();

  // The buyer pays both with the commission, once over the whole.
  await openScreens(page, { name: 'Home_Screen' }, { name: 'ProductSourcing' });
  const own = page.getByRole('button', { name: LIST });
  await expect(own.getByRole('img', { name: 'New bid' })).toBeVisible();
  await own.click();
  await press(page, 'Bid list');
  const bid = page.getByRole('button', { name: /^নুরুল অটো পার্টস/ });
  await expect(bid).toContainText('৳5,697');
  await bid.click();
  await expect(page.getByText('৳1,139')).toHaveCount(5);
  await press(page, 'Accept');
  await expect(bid.getByRole('img', { name: 'Bid accepted' })).toBeVisible();

  await openNews(nurul, 'Your bid was accepted');
  await expect(nurul.getByText('Bid accepted')).toBeVisible();
  await expect(nurul.getByText('৳ 5,275')).toBeVisible();
  await openScreens(karim, { name: 'Home_Screen' });
  await expect(karim.getByText('Motor Cycle-Yamaha FZ 2019-Parts')).toBeVisible();
  await expect(onFeed(karim)).toBeHidden();

  // He changes his mind.
  await bid.click();
  await press(page, 'Cancel your bid');
  await expect(bid.getByRole('img', { name: 'Bid accepted' })).toBeHidden();
  await expect(nurul.getByText('Bid Submitted Already')).toBeVisible();
  await karim.getByRole('button', { name: /Yamaha/ }).click();
  await pressBack(karim);
  await expect(onFeed(karim)).toBeVisible();
  // A bid on one part is found with that part.
  await pressBack(page);
  await page.getByRole('button', { name: /New bid/ }).click();
  await press(page, 'Bid list');
  const bidOnPart = page.getByRole('button', { name: /^করিম মোটর পার্টস/ });
  await expect(bidOnPart).toContainText('৳1,069');
  await bidOnPart.click();
  await press(page, 'Accept');
  await expect(bidOnPart.getByRole('img', { name: 'Bid accepted' })).toBeVisible();
  await pressBack(page);
  await pressBack(page);
  await expect(page.getByRole('img', { name: 'New bid' })).toBeHidden();
  await pressBack(page);
  await expect(own.getByRole('img', { name: 'Bid accepted' })).toBeVisible();

  await openNews(karim, 'Your bid was accepted');
  await expect(karim.getByText('Bid Price: ৳990')).toBeVisible();
  // He finds it again among what he has won.
  await openScreens(karim, { name: 'Home_Screen' });
  await karim.getByRole('tab', { name: 'Bids I Won' }).click();
  await onFeed(karim).click();
  await karim.getByRole('button', { name: /\(1\)$/ }).click();
  await expect(karim.getByText('Bid Price: ৳990')).toBeVisible();
  await openScreens(nurul, { name: 'Home_Screen' });
  await nurul.getByRole('tab', { name: 'My Bids' }).click();
  await expect(onFeed(nurul).getByRole('img', { name: 'Open' })).toBeVisible();
  await nurul.getByRole('tab', { name: 'Bids I Won' }).click();
  await expect(nurul.getByText('No requisition found')).toBeVisible();
});

test('a bid that the buyer reads stays open when the answer about another one comes', async ({ page, backend }) => {
  const { listBids } = backend.world;
  const other = structuredClone(listBids[0]!);
  Object.assign(other.bid, { Id: 7299, PartsSupplierName: 'Nurul', TotalBiddingPrice: 9000 });
  listBids.push({ ...other, bidder: 'S-1042' });
  await startOn(page, { name: 'reqPartsListBidding', params: { Id: 7001 } });
  await press(page, 'Bid list');
  await page.getByRole('button', { name: /৳7,128/ }).click();
  await breakCall(page, 'APPROVE_BID_BATCH', 'slow', 1);
  await press(page, 'Accept');
  const sheet = page.getByRole('dialog', { name: 'Bids Details' });
  await sheet.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: /^Nurul/ }).click();
  await expect(page.getByText('Bid accepted successfully')).toBeVisible();
  await expect(sheet).toContainText('Bid By: Nurul');
});

test.describe('A garage', () => {
  test.use({ user: '01711000003' });

  test('that finds no part asks for it, and sees that bids have come', async ({ page, backend }) => {
    backend.world.partsLists[0]!.buyer = '01711000003';
    await startOn(page, { name: 'productSearch' });
    await press(page, 'Requisition list, new bids');
    // Bids that can't be read aren't taken for none.
    await breakCall(page, 'GET_MANY_PARTS_BIDDING_BATCH', 'offline', TRIES);
    await page.getByRole('button', { name: /Toyota Allion/ }).click();
    await press(page, 'Bid list');
    await press(page, 'Try again');
    await page.getByRole('button', { name: /৳7,128/ }).click();
    await expect(page.getByText('Brake Pad (1)')).toBeVisible();
    await press(page, 'Close');
    await pressBack(page);
    await pressBack(page);
    await expect(page.getByRole('img', { name: 'Open' })).toBeVisible();
    await pressBack(page);
    await expect(page.getByRole('button', { name: 'Requisition list', exact: true })).toBeVisible();
    await press(page, 'Add New Parts');
    await page.getByRole('button', { name: /^Give requisition/ }).click();
    await expect(page).toHaveURL(/AddVehicle/);
  });
});
