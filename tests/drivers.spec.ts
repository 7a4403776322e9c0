import type { Page } from '@playwright/test';
import { voters } from '../backend/sample/drivers';
import {
  anotherPhone,
  breakCall,
  choosePicture,
  expect,
  holdUp,
  openScreens,
  press,
  pressDay,
  pressBack,
  SENDS,
  sentTo,
  startOn,
  test,
  TRIES,
  type Backend,
} from './app';

test.use({ user: '01711000001' });

const karim = '01711000008';
const nid = '1990411223';
const license = 'DK0012345CL';
const gulshan = { latitude: 23.7937, longitude: 90.4066 };
const uttara = { latitude: 23.8759, longitude: 90.3795 };

/** Somebody who drives for nobody yet. */
const freeDriver = ({ world }: Backend) =>
  Object.assign(world.users[karim]!, { Role: 'driver', Name: 'Karim Ali', CurrentLanguage: 'english' });

const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const card = (page: Page, name: string) => page.getByRole('group', { name });
async function chooseVehicle(page: Page, name: RegExp) {
  await page.getByRole('button', { name: /^Vehicle:/ }).click();
  await page.getByRole('radio', { name }).click();
}
/** The papers, in the order of the form. */
const marks = (page: Page) => page.getByText(/^(Verified|Unverified)$/);

/** The calendar opens in this month, whatever that is: whose card it is was born in it. */
async function pickBirthday(page: Page) {
  voters[nid]!.dob = `1990-${new Date().toISOString().slice(5, 7)}-14`;
  await page.getByRole('button', { name: /^Date of birth/ }).click();
  await page.getByRole('button', { name: /^\w+ 20\d\d$/ }).click();
  await page.getByRole('button', { name: '1990', exact: true }).click();
  await pressDay(page, 14);
}

test("a driver's way, over two phones", async ({ page, backend }) => {
  freeDriver(backend);
  const { world } = backend;
  await page.goto('/');
  await page.getByRole('tab', { name: 'Driver' }).click();
  await press(page, 'Add Driver');
  await field(page, "Driver's Phone number").fill(`+88${karim}`);
  await press(page, "Look up: Driver's Phone number");
  await expect(field(page, "Driver's Name")).toHaveValue('Karim Ali');

  await choosePicture(page, "Select Driver's NID Photo");
  await field(page, "Driver's NID Number").fill(nid);
  await pickBirthday(page);
  await press(page, 'Verify (Charge applicable)');
  await expect(page.getByText('NID verification successful')).toBeVisible();
  await expect(marks(page)).toHaveText(['Verified', 'Verified']);

  await choosePicture(page, 'Select Driving License Photo');
  await field(page, 'Driving License Number').fill(license);
  await expect(marks(page)).toHaveText(['Verified', 'Verified', 'Unverified', 'Unverified']);
  await press(page, 'Verify');
  await field(page, 'Message').fill('DL NO: another one');
  await expect(page.getByRole('button', { name: 'Valid', exact: true })).toBeDisabled();
  await field(page, 'Message').fill(`DL NO: ${license} is valid until 2031`);
  await press(page, 'Valid');
  await expect(marks(page)).toHaveText(['Verified', 'Verified', 'Verified', 'Verified']);

  await chooseVehicle(page, /Toyota Allion.*Driven by/);
  await press(page, 'Save');
  await expect(page.getByText('Driver successfully added')).toBeVisible();
  await press(page, 'Go to Home page');
  await page.getByRole('tab', { name: 'Driver' }).click();
  await expect(card(page, 'Karim Ali')).toContainText('Toyota Allion');
  await expect(card(page, 'মোঃ সেলিম মিয়া')).toContainText('Assign vehicle');
  expect(world.drivers).toHaveLength(2);

  const other = await anotherPhone(page, karim, backend);
  await other.context().grantPermissions(['geolocation']);
  await other.context().setGeolocation(gulshan);
  await other.goto('/');
  // Only who is monitored can be followed.
  world.drivers[1]!.monitored = world.drivers[0]!.monitored;
  await startOn(page, { name: 'Drivers' });
  await card(page, 'Karim Ali').getByRole('button', { name: 'View trips' }).click();
  await press(page, 'Track position');
  await expect(page.getByText('we sent request to share location')).toBeVisible();
  await other.getByRole('alert').getByRole('button', { name: 'Please share your location' }).click();
  await startOn(page, { name: 'driverLocation', params: { id: `+88${karim}`, name: 'Karim Ali' } });
  await expect(page.getByText('position not found')).toBeVisible();
  await press(other, 'Turn On');
  await expect(other.getByRole('button', { name: 'Turn off' })).toBeVisible();

  await expect(page.getByText('Karim Ali')).toBeVisible();
  const tiles = () =>
    page.locator('img.leaflet-tile').evaluateAll((all) => all.map((tile) => tile.getAttribute('src')).sort());
  await expect.poll(async () => (await tiles()).length).toBeGreaterThan(0);
  const here = await tiles();
  await other.context().setGeolocation(uttara);
  await expect.poll(tiles).not.toEqual(here);
  await expect(page.getByText('Karim Ali')).toBeInViewport();

  await startOn(page, { name: 'Drivers' });
  await expect(page.getByRole('img', { name: 'Shares his location' })).toBeVisible();
  await card(page, 'Karim Ali').getByRole('button', { name: 'Toyota Allion 2017' }).click();
  await chooseVehicle(page, /No vehicle/);
  await expect(page.getByText('Removed successfully')).toBeVisible();
  await pressBack(page);
  await expect(card(page, 'Karim Ali')).toContainText('Assign vehicle');
  await press(page, 'Delete: Karim Ali');
  await press(page, 'Confirm');
  await expect(card(page, 'Karim Ali')).toBeHidden();
  expect(world.drivers).toHaveLength(1);
});

test('a refused choice gives way to the former driver; what was not answered can be tried again', async ({
  page,
  backend,
}) => {
  const { world } = backend;
  world.drivers.push({ ...world.drivers[0]!, Id: 22, Phone: '+8801911000009', Name: 'Karim Ali' });
  await startOn(page, { name: 'AssignDriver' });
  const driver = page.getByRole('button', { name: /^Driver:/ });
  const pick = async (name: string) => {
    await driver.click();
    await page.getByRole('radio', { name }).click();
  };
  await breakCall(page, 'ASSIGN_DRIVER_TO_VEHICLE', 'refused', 1);
  await pick('Karim Ali');
  await expect(page.getByText('Refused')).toBeVisible();
  await expect(driver).toHaveAccessibleName(/মোঃ সেলিম/);
  await pick('Karim Ali');
  await expect(page.getByText('Assigned successfully')).toBeVisible();
  await expect(driver).toHaveAccessibleName(/Karim Ali/);
  await breakCall(page, 'ASSIGN_DRIVER_TO_VEHICLE', 'lost', 1);
  await pick('মোঃ সেলিম মিয়া');
  await expect(page.getByText('Assigned successfully')).toBeVisible();
  await expect(driver).toHaveAccessibleName(/মোঃ সেলিম/);
  await pick('Remove Driver');
  await expect(driver).toHaveAccessibleName(/Assign/);
  await expect.poll(() => world.vehicles[0]!.DriverId).toBeNull();
});

test('marks hold only for the number and the picture that were checked, and a card that is unknown gets none', async ({
  page,
  backend,
}) => {
  const { world } = backend;
  const picture = `${backend.url}/store/images/icons/jeep.png`;
  Object.assign(world.drivers[0]!, { NID: nid, NidUrl: picture });
  const checked = {
    CustomerPhone: null,
    NIdNumber: nid,
    Photo: picture,
    NIdNumberVerified: true,
    NIdImageVerified: true,
  };
  world.nidCards[nid] = checked;
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '' } } });
  await expect(marks(page)).toHaveText(['Verified', 'Verified']);
  const number = field(page, "Driver's NID Number");
  await number.fill('1990411224');
  await expect(marks(page)).toHaveText(['Unverified', 'Unverified']);
  await pickBirthday(page);
  await breakCall(page, 'CHECK_AVAILABLE_BALANCE', 'offline', TRIES);
  await press(page, 'Verify (Charge applicable)');
  await expect(page.getByText('Network error')).toBeVisible();
  await press(page, 'Verify (Charge applicable)');
  await expect(page.getByText('Invalid NID Number/Card')).toBeVisible();
  await expect(marks(page)).toHaveText(['Unverified', 'Unverified']);
  expect(world.nidCards).toEqual({ [nid]: checked });
});

test('a change whose answer was lost can be sent again, though it is stored', async ({ page }) => {
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '' } } });
  await field(page, "Driver's Name").fill('Selim');
  await breakCall(page, 'SAVE_DRIVER', 'lost', SENDS);
  const again = page.waitForResponse(/GetDrivers/);
  await press(page, 'Update');
  await expect(page.getByText('Network error')).toBeVisible();
  await again;
  await press(page, 'Update');
  await expect(page.getByText('Driver successfully updated')).toBeVisible();
});

test('a check that ends late takes back nothing that was saved meanwhile', async ({ page, backend }) => {
  const [driver] = backend.world.drivers;
  Object.assign(driver!, { NID: nid, NidUrl: `${backend.url}/store/images/icons/jeep.png` });
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '' } } });
  const name = field(page, "Driver's Name");
  await name.fill('Selim');
  await pickBirthday(page);
  await breakCall(page, 'SAVE_NID_INFORMATION', 'slow', 1);
  await press(page, 'Verify (Charge applicable)');
  await name.fill('Selim Mia');
  await press(page, 'Update');
  await expect(page.getByText('Driver successfully updated')).toBeVisible();
  await expect(page.getByText('NID verification successful')).toBeVisible();
  expect(driver).toMatchObject({ Name: 'Selim Mia' });
});

test('another picture of a licence is not verified, though the back end names none', async ({ page, backend }) => {
  const { world } = backend;
  Object.assign(world.drivers[0]!, { License: license, LicenseUrl: `${backend.url}/store/images/icons/truck.png` });
  world.licences[license] = { IsLicenseNumberVerified: true, IsLicenseImageVerified: true };
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '' } } });
  await expect(marks(page)).toHaveText(['Verified', 'Verified']);
  await choosePicture(page, 'Change picture');
  await expect(marks(page)).toHaveText(['Unverified', 'Unverified']);
});

test('who is added a second time keeps what is not entered anew', async ({ page, backend }) => {
  const { drivers, vehicles } = backend.world;
  Object.assign(drivers[0]!, { MaxSpeedLimit: 60, NID: nid });
  await startOn(page, { name: 'DriverAdd' });
  const phone = field(page, "Driver's Phone number");
  await phone.fill('0171100000');
  await field(page, "Driver's Name").fill('Selim');
  await press(page, 'Save');
  await expect(page.getByText('Invalid phone')).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await phone.fill('+880 1711-000002');
  await breakCall(page, 'SAVE_DRIVER', 'lost', 1);
  await press(page, 'Save');
  await expect(page.getByText('Driver successfully added')).toBeVisible();
  expect(drivers).toMatchObject([{ Id: 21, Name: 'Selim', HasSteadix: true, MaxSpeedLimit: 60, NID: nid }]);
  expect(vehicles[0]!.DriverId).toBe(21);
});

test('a driver whom a check has saved already is compared with that, and the form leads on', async ({
  page,
  backend,
}) => {
  const { drivers, vehicles } = backend.world;
  await startOn(page, { name: 'DriverAdd' });
  await field(page, "Driver's Phone number").fill('01819220099');
  await field(page, "Driver's Name").fill('Abdul Jalil');
  const speed = field(page, 'Max Speed (km/h)');
  await speed.fill('60');
  await chooseVehicle(page, /Toyota Allion/);
  await choosePicture(page, "Select Driver's NID Photo");
  await field(page, "Driver's NID Number").fill(nid);
  await pickBirthday(page);
  await press(page, 'Verify (Charge applicable)');
  await expect(page.getByText('Saved successfully')).toBeVisible();
  expect(drivers.at(-1)).toMatchObject({ Name: 'Abdul Jalil', MaxSpeedLimit: 60, NID: nid });
  expect(vehicles[0]!.DriverId).toBe(drivers.at(-1)!.Id);
  await chooseVehicle(page, /No vehicle/);
  await speed.fill('80');
  await press(page, 'Save');
  await expect(page.getByText('Driver successfully added')).toBeVisible();
  expect(drivers.at(-1)).toMatchObject({ MaxSpeedLimit: 80 });
  expect(vehicles[0]!.DriverId).toBeNull();
});

test('a car is given and taken back over what stands by then', async ({ page, backend }) => {
  const { drivers, vehicles } = backend.world;
  await startOn(page, { name: 'AssignVehicleToDriver', params: { driver: drivers[0]! as never } });
  await page.getByRole('button', { name: /^Vehicle:/ }).click();
  drivers[0]!.License = license;
  await page.getByRole('radio', { name: /No vehicle/ }).click();
  await expect(page.getByText('Removed successfully')).toBeVisible();
  expect(drivers[0]).toMatchObject({ License: license });
  vehicles[0]!.DriverId = 21;

  await startOn(page, { name: 'DriverAdd' });
  await field(page, "Driver's Phone number").fill('01711000002');
  await press(page, "Look up: Driver's Phone number");
  await expect(field(page, 'Driving License Number')).toHaveValue(license);
  await chooseVehicle(page, /No vehicle/);
  await press(page, 'Save');
  await expect(page.getByText('Driver successfully added')).toBeVisible();
  expect(drivers).toMatchObject([{ Id: 21, License: license }]);
  expect(vehicles[0]!.DriverId).toBeNull();
});

test('a driver is kept before his owner is led to recharge', async ({ page, backend }) => {
  const { world } = backend;
  world.credits = {};
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '' } } });
  await choosePicture(page, "Select Driver's NID Photo");
  await field(page, "Driver's NID Number").fill(nid);
  await pickBirthday(page);
  await press(page, 'Verify (Charge applicable)');
  await expect(page).toHaveURL(/Recharge/);
  expect(world.drivers[0]).toMatchObject({ NID: nid });
  await pressBack(page);
  await press(page, 'Done');
  await expect(page.getByText('Driver successfully updated')).toBeVisible();
});

test('a driver is somebody else with another number that was looked up', async ({ page, backend }) => {
  const { drivers } = backend.world;
  freeDriver(backend);
  Object.assign(drivers[0]!, { License: license, MaxSpeedLimit: 60 });
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '' } } });
  await field(page, "Driver's Name").fill('Selim');
  await field(page, "Driver's Phone number").fill(karim);
  await press(page, "Look up: Driver's Phone number");
  await expect(field(page, "Driver's Name")).toHaveValue('Karim Ali');
  await expect(field(page, 'Driving License Number')).toHaveValue('');
  const speed = field(page, 'Max Speed (km/h)');
  await speed.fill('40');
  await field(page, "Driver's Phone number").fill('01711000002');
  await expect(speed).toHaveValue('60');
  await field(page, "Driver's Phone number").fill(karim);
  await press(page, "Look up: Driver's Phone number");
  await expect(field(page, "Driver's Name")).toHaveValue('Karim Ali');
  await press(page, 'Update');
  await expect(page.getByText('Driver successfully updated')).toBeVisible();
  expect(drivers).toMatchObject([{ Id: 21, Name: 'Karim Ali', Phone: `+88${karim}`, License: '', MaxSpeedLimit: 80 }]);
});

test('a driver isn’t saved without a picture that was taken, and keeps a number that was corrected meanwhile', async ({
  page,
  backend,
}) => {
  const [driver] = backend.world.drivers;
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '' } } });
  await breakCall(page, 'UPLOAD', 'offline');
  await choosePicture(page, "Select Driver's NID Photo");
  await expect(page.getByText('Something went wrong while uploading the image')).toBeVisible();
  await press(page, 'Update');
  await expect(page.getByText('The upload failed')).toBeVisible();
  await press(page, 'Remove');
  await field(page, 'Max Speed (km/h)').fill('60');
  driver!.Phone = '+8801911222333';
  await press(page, 'Update');
  await expect(page.getByText('Driver successfully updated')).toBeVisible();
  expect(driver).toMatchObject({ MaxSpeedLimit: 60, Phone: '+8801911222333', NidUrl: '' });
});

test('a driver who is being entered is not lost by one press', async ({ page }) => {
  await startOn(page, { name: 'DriverAdd' });
  await page.getByRole('textbox', { name: /Driver.s Name/ }).fill('Karim Ali');
  await pressBack(page);
  await press(page, 'Stay');
  await expect(page.getByRole('textbox', { name: /Driver.s Name/ })).toHaveValue('Karim Ali');
});

test('a second driver can be entered while the first one is being saved', async ({ page, backend }) => {
  let answer = () => {};
  const word = new Promise<void>((resolve) => (answer = resolve));
  await page.goto('/');
  await page.route('**/SaveDriver', (route) => word.then(() => route.fallback()), { times: 1 });
  for (const [phone, name] of [
    ['01911222331', 'Karim Ali'],
    ['01911222332', 'Abdul Jalil'],
  ] as const) {
    await openScreens(page, { name: 'Home_Screen' }, { name: 'DriverAdd' });
    await field(page, "Driver's Phone number").fill(phone);
    await field(page, "Driver's Name").fill(name);
    await press(page, 'Save');
  }
  await expect(page.getByText('Driver successfully added')).toBeVisible();
  answer();
  await expect.poll(() => backend.world.drivers.map(({ Name }) => Name)).toContain('Karim Ali');
  expect(backend.world.drivers.map(({ Name }) => Name)).toContain('Abdul Jalil');
});

test('a new driver whose first save arrives late keeps what was corrected since', async ({ page, backend }) => {
  await page.goto('/');
  const arrive = await holdUp(page, '**/SaveDriver');
  for (const name of ['Karm Ali', 'Karim Ali']) {
    await openScreens(page, { name: 'Home_Screen' }, { name: 'DriverAdd' });
    await field(page, "Driver's Phone number").fill('01911222331');
    await field(page, "Driver's Name").fill(name);
    await press(page, 'Save');
    await expect.poll(() => backend.world.drivers.at(-1)!.Name).toBe(name);
  }
  await arrive();
  expect(backend.world.drivers.at(-1)!.Name).toBe('Karim Ali');
});

test('the check of an ID card is paid for once, also when its answer is lost', async ({ page }) => {
  const nid = '1990411223';
  voters[nid]!.dob = `1990-${new Date().toISOString().slice(5, 7)}-14`;
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '+8801711000002' } } });
  await choosePicture(page, "Select Driver's NID Photo");
  await page.getByRole('textbox', { name: "Driver's NID Number" }).fill(nid);
  await page.getByRole('button', { name: /^Date of birth/ }).click();
  await page.getByRole('button', { name: /^\w+ 20\d\d$/ }).click();
  await press(page, '1990');
  await pressDay(page, 14);
  await breakCall(page, 'SAVE_NID_INFORMATION', 'lost', 1);
  await press(page, 'Verify (Charge applicable)');
  await expect(page.getByText(/^(Verified|Unverified)$/)).toHaveText(['Verified', 'Verified']);
  const paid = (await sentTo(page, 'SAVE_NID_INFORMATION')).filter((sent) => sent.NIdNumberVerified);
  expect(paid).toHaveLength(1);
});

test.describe('A driver himself', () => {
  test.use({ user: '01711000002' });

  test('keeps his own record, which his owner reads, and his car', async ({ page, backend }) => {
    await page.goto('/');
    await page.getByRole('button', { name: 'Driver', exact: true }).click();
    await field(page, 'Driving License Number').fill(license);
    await press(page, 'Update');
    await expect(page.getByText('Driver successfully updated')).toBeVisible();
    // He has his own record besides that of his owner.
    const [his] = backend.world.drivers;
    expect(his).toMatchObject({ Id: 21, License: license, owner: '01711000001' });
    expect(backend.world.vehicles[0]!.DriverId).toBe(21);
  });
});
