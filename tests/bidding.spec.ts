import { breakCall, choosePicture, expect, next, press, pressBack, sentTo, startOn, test } from './app';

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
  await expect(sheet.getByRole('textbox', { name: /^Parts Manufacturer/ })).toHaveValue('brembo');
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
          ManufacturerName: 'Brembo',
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

test.describe('A garage', () => {
  test.use({ user: '01711000003' });

  test('that finds no part asks for it, and sees that bids have come', async ({ page, backend }) => {
    backend.world.partsLists[0]!.buyer = '01711000003';
    await startOn(page, { name: 'productSearch' });
    await press(page, 'Requisition list, new bids');
    await page.getByRole('button', { name: /Toyota Allion/ }).click();
    await press(page, 'Bid list');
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
