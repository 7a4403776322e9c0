import { breakCall, choosePicture, expect, PHOTO, pictureSize, sentTo, startOn, test } from './app';

test.use({ user: '01711000001' });

/** The vehicle form at its second step, where the picture belongs. */
test.beforeEach(async ({ page, backend }) => {
  const vehicle = { ...backend.world.vehicles[0]!, ImageUrl: null };
  await startOn(page, { name: 'VehicleForms', params: { vehicle } });
  await page.getByRole('button', { name: 'Next' }).click();
});

test('a picture is made small and goes with the vehicle; the form waits for it, even a step before', async ({
  page,
  backend,
}) => {
  const progress = page.getByRole('progressbar', { name: '+ Select Picture' });
  await breakCall(page, 'UPLOAD', 'slow', 1);
  await choosePicture(page, '+ Select Picture', PHOTO);
  await expect(progress).toBeVisible();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('Still being uploaded')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(progress).toBeVisible();
  await expect(progress).toBeHidden();

  const [name] = backend.world.files;
  expect(await pictureSize(page, `/files/${name}`)).toEqual([840, 840]);

  for (let step = 3; step <= 7; step++) {
    await page.getByRole('button', { name: 'Next' }).click();
    await expect(page.getByRole('heading', { name: `Step ${step} of 7` })).toBeVisible();
  }
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page).toHaveURL(/OrderSuccess_Screen/);
  expect((await sentTo(page, 'UPDATE_VEHICLE'))[0]).toMatchObject({ ImageUrl: `${backend.url}/files/${name}` });
});

test('a refused picture is sent again without being chosen anew', async ({ page, backend }) => {
  const failure = page.getByText('Something went wrong while uploading the image');
  await breakCall(page, 'UPLOAD', 'refused', 1);
  await choosePicture(page, '+ Select Picture', PHOTO);
  await expect(failure).toBeVisible();
  expect(backend.world.files).toEqual([]);
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('The upload failed')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(failure).toBeHidden();
  await expect.poll(() => backend.world.files).toHaveLength(1);
});
