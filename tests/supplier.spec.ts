import type { Page } from '@playwright/test';
import {
  anotherPhone,
  breakCall,
  choose,
  choosePicture,
  expect,
  hideAfter,
  press,
  pressDay,
  SENDS,
  startOn,
  test,
} from './app';

test.use({ user: '01711000006' });

test('a supplier says who belongs to his team', async ({ page, backend }) => {
  const employee = await anotherPhone(page, '01819440261', backend);
  await employee.goto('/');
  await expect(employee.getByText('You can do this once you are approved')).toBeVisible();
  await startOn(page, { name: 'TeamList' });
  await page.getByRole('button', { name: /^জসিম উদ্দিন.*Pending/ }).click();
  await choose(page, /^Status/, 'Active');
  await page.getByRole('switch', { name: /^Permission/ }).click();
  await press(page, 'Save');
  await expect(page.getByText('Saved successfully')).toBeVisible();
  await expect(list(employee, YAMAHA)).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', { name: /^জসিম উদ্দিন.*Active/ })).toBeVisible();
  // Whoever works for another supplier isn't among them.
  await expect(page.getByRole('button', { name: /Parts Suppiler/ })).toHaveCount(2);
  expect(backend.world.managers).toMatchObject({ '01819440261': true });
});

test('a supplier says what he deals in, and what is not saved is not shown', async ({ page, backend }) => {
  await startOn(page, { name: 'PartsManagement' });
  await page.getByRole('button', { name: 'Vehicle Type: Car, Micro' }).click();
  await page.getByRole('checkbox', { name: 'Truck' }).click();
  await page.getByRole('checkbox', { name: 'Car' }).click();
  await press(page, 'Done');
  await expect(page.getByRole('button', { name: 'Vehicle Type: Micro, Truck' })).toBeVisible();

  await choose(page, /^Parts category/, 'Brake');
  const pads = page.getByRole('switch', { name: 'Brake Pad' });
  await expect(pads).toBeChecked();
  await breakCall(page, 'SAVE_SUPPLIER_WISE_PARTS_TYPE', 'offline', SENDS);
  await pads.click();
  await expect(page.getByText('Network error')).toBeVisible();
  await expect(pads).toBeChecked();
  await page.getByRole('switch', { name: 'Brake Master Cylinder' }).click();
  await expect(page.getByText('Updated Successfully')).toBeVisible();
  const { supplierParts, supplierVehicles } = backend.world;
  expect(supplierParts[1042]).toContainEqual({ PartsTypeId: 12, IsDeleted: false });
  expect(supplierVehicles[1042]!.filter(({ IsDeleted }) => !IsDeleted).map((row) => row.VehicleTypeId)).toEqual([2, 4]);
});

const list = (page: Page, name: string) => page.getByRole('button', { name });
const ALLION = 'Car-Toyota Allion 2015-Parts';
const YAMAHA = 'Motor Cycle-Yamaha FZ 2019-Parts';

test('the feed shows what its filters say, also after a restart', async ({ page }) => {
  await page.goto('/');
  await expect(list(page, YAMAHA)).toBeVisible();
  await page.getByRole('radio', { name: 'Show my preference' }).click();
  await expect(list(page, YAMAHA)).toBeHidden();
  await expect(list(page, ALLION)).toBeVisible();
  await page.getByRole('button', { name: 'All dates' }).click();
  await press(page, 'Next month');
  for (const day of [14, 15]) await pressDay(page, day);
  await press(page, 'Done');
  await expect(page.getByText('No requisition found')).toBeVisible();
  await page.reload();
  await expect(page.getByText('No requisition found')).toBeVisible();
  await press(page, 'All dates');
  await expect(list(page, ALLION)).toBeVisible();
  await expect(list(page, YAMAHA)).toBeHidden();
  await page.getByRole('tab', { name: 'Bids I Won' }).click();
  await expect(page.getByText('No requisition found')).toBeVisible();
  await page.getByRole('button', { name: 'Parts Management' }).click();
  await expect(page).toHaveURL(/PartsManagement/);
});

test('a whole list is priced and bid on once, also when the answer is lost', async ({ page, backend }) => {
  await page.goto('/');
  await list(page, ALLION).click();
  // The picture may still be on its way while the next price is set.
  await page.getByRole('button', { name: 'Brake Pad' }).click();
  await choosePicture(page, 'Upload Image');
  await press(page, 'Close');
  for (const [part, price] of [
    ['Brake Pad', '1350'],
    ['Headlight', '5000'],
  ] as const) {
    await page.getByRole('button', { name: part }).click();
    await page.getByRole('textbox', { name: 'Price(Per item)' }).fill(price);
    await press(page, 'Update');
  }
  await expect(page.getByText('৳ 6,858')).toBeVisible();
  await page.goBack();
  await press(page, 'Stay');

  await breakCall(page, 'CREATE_PARTS_BIDDING_BATCH', 'lost', 1);
  await press(page, 'Bid');
  await expect(page.getByText('Requsition Success')).toBeVisible();
  const own = backend.world.listBids.filter(({ bidder }) => bidder === 'S-1042');
  expect(own.map(({ prices }) => prices.map(({ BiddingPrice, Image }) => [BiddingPrice, !!Image]))).toEqual([
    [
      [1350, true],
      [5000, false],
    ],
  ]);

  await press(page, 'Go to Home page');
  await page.getByRole('tab', { name: 'My Bids' }).click();
  await list(page, ALLION).click();
  await expect(page.getByText('Bid Submitted Already')).toBeVisible();
  await expect(page.getByText('৳ 6,350')).toBeVisible();
});

test('of a bid that got through at an earlier price the supplier reads that price', async ({ page, backend }) => {
  await page.goto('/');
  const price = async (part: RegExp, amount: string) => {
    await page.getByRole('button', { name: part }).click();
    await page.getByRole('textbox', { name: 'Price(Per item)' }).fill(amount);
    await press(page, 'Update');
  };
  await page.getByRole('button', { name: /^Car-Toyota Allion/ }).click();
  await price(/^Brake Pad/, '1000');
  await price(/^Headlight/, '2000');
  await breakCall(page, 'CREATE_PARTS_BIDDING_BATCH', 'lost', 1);
  await hideAfter(page, '**/CreatePartsBiddingBatch', '**/PartsBidding/Get*');
  await press(page, 'Bid');
  await expect(page.getByText('We don’t know yet')).toBeVisible();
  await price(/^Brake Pad/, '1500');
  await page.unrouteAll();
  await page.getByRole('button', { name: 'Check again' }).last().click();
  await expect(page.getByText('৳3,000')).toBeVisible();
  expect(backend.world.listBids.at(-1)!.bid.TotalBiddingPrice).toBe(3000);
});

test('a bid on one part goes to its buyer, whose word comes back', async ({ page, backend }) => {
  const buyer = await anotherPhone(page, '01711000001', backend);
  await startOn(page, { name: 'productSourcingDetails', params: { Id: 7101 } });
  await press(page, 'Bid');
  await expect(page.getByRole('textbox', { name: 'Price(Per item)' })).toHaveValue('1500');
  await page.getByRole('textbox', { name: 'Price(Per item)' }).fill('1400');
  await expect(page.getByText('Torvana commission 8%, Total price ৳1,512')).toBeVisible();
  await page.getByRole('button', { name: /^Estimated Delivery Date/ }).click();
  await press(page, 'Next month');
  await pressDay(page, 15);
  await press(page, 'Next');
  await page.getByRole('radio', { name: 'Recondition' }).click();
  await press(page, 'Submit Bid');
  await expect(page.getByText('Requsition Success')).toBeVisible();

  await buyer.goto('/');
  await buyer.getByRole('tab', { name: /^Notifications/ }).click();
  // The message itself may lie over the list.
  await buyer.getByRole('button', { name: 'You have a new bid' }).first().click();
  await expect(buyer.getByText('Bid Price: ৳1,512')).toBeVisible();
  // His list has other parts, too.
  await expect(buyer.getByText('Brake Pad')).toBeVisible();
  await press(buyer, 'Accept');
  await expect(buyer.getByRole('button', { name: /Bid accepted/ })).toBeVisible();

  await press(page, 'Go to Home page');
  await page.getByRole('tab', { name: /^Notifications/ }).click();
  await page.getByRole('button', { name: 'Your bid was accepted' }).click();
  await expect(page.getByText('Bid Price: ৳1,400')).toBeVisible();
  await expect(page.getByText('Bid accepted')).toBeVisible();

  // What the buyer decides next is seen without asking, by himself, too, when he gets no answer.
  await buyer.getByRole('button', { name: /Bid accepted/ }).click();
  await breakCall(buyer, 'APPROVE_BID', 'lost', 1);
  await press(buyer, 'Cancel your bid');
  await expect(buyer.getByRole('button', { name: 'Accept', exact: true })).toBeVisible();
  await expect(page.getByText('Bid Submitted Already')).toBeVisible();
});

test('each part that a supplier ticks is sent at once, however slow the answer to the one before', async ({
  page,
  backend,
}) => {
  await startOn(page, { name: 'PartsManagement' });
  await choose(page, /^Parts category/, 'Brake');
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/SaveSupplierWisePartsType', async (route) => {
    const response = await route.fetch();
    await late;
    await route.fulfill({ response });
  });
  await page.getByRole('switch', { name: 'Brake Pad' }).click();
  await page.getByRole('switch', { name: 'Brake Master Cylinder' }).click();
  await expect.poll(() => backend.world.supplierParts[1042]).toContainEqual({ PartsTypeId: 12, IsDeleted: false });
  answer();
  await page.unrouteAll({ behavior: 'wait' });
});
