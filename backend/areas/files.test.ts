/*
 * Uploads, reads and names pictures over real HTTP, then sends addresses of files inside other
 * requests to see which ones are refused. The first three tests share one backend, where a signed
 * upload address has to be fetched before anything can be put or read. The last test starts a
 * backend of its own and closes it at its end.
 */
import { afterAll, expect, test } from 'vitest';
import { startBackend } from '../server';
import { startCalled } from '../caller';

const backend = await startBackend();
backend.world.sessions.token = '01711000001';
afterAll(() => backend.close());

/**
 * The path in filename and folderName should leave no trace: the name of the file is made by the
 * backend from a random id.
 */
async function sign(authtoken: string) {
  const body = JSON.stringify({ authtoken, filename: '../../photo.jpg', folderName: '../..' });
  return (await (await fetch(`${backend.url}/api/v1/GetUserImageUploadUrl`, { method: 'POST', body })).json()).Data;
}
const put = async (url: string, type = 'image/jpeg', body: string | Uint8Array<ArrayBuffer> = 'picture') =>
  (await fetch(url, { method: 'PUT', headers: { 'Content-Type': type }, body })).status;

test('only a signed address takes a file: one, of its own type, not too large', async () => {
  expect(await sign('a stranger')).toEqual({ Success: false, Note: 'AUTH_FAILED' });
  const { UploadUrl, DownloadUrl } = await sign('token');
  // The download address is the same path without a signature, so it can't be written to.
  expect(await put(DownloadUrl)).toBe(403);
  expect(await put(UploadUrl, 'text/html')).toBe(403);
  // 6,000,000 bytes exceed the limit of 5,000,000. The refusals up to here don't use the address
  // up, as its entry is deleted only once the bytes have been read; that is why the next upload
  // succeeds.
  expect(await put(UploadUrl, 'image/jpeg', new Uint8Array(6_000_000))).toBe(413);
  expect(await put(UploadUrl)).toBe(200);
  expect(await put(UploadUrl)).toBe(403);
});

test('a player can read a sound piece by piece', async () => {
  const { UploadUrl, DownloadUrl } = await sign('token');
  await put(UploadUrl, 'image/jpeg', '0123456789');
  const part = await fetch(DownloadUrl, { headers: { Range: 'bytes=2-4' } });
  // Both ends of a range count, so 2-4 is three of the ten bytes.
  expect([part.status, part.headers.get('content-range'), await part.text()]).toEqual([206, 'bytes 2-4/10', '234']);
});

test('a picture is found by whatever name one knows this computer', async () => {
  const { DownloadUrl } = await sign('token');
  const [vehicle] = backend.world.vehicles;
  // Stored under the one host name and asked for under the other, the picture has to come back
  // with the host of the request.
  vehicle!.ImageUrl = DownloadUrl;
  const body = JSON.stringify({ authtoken: 'token', vehicleid: vehicle!.Id });
  const there = backend.url.replace('localhost', '127.0.0.1');
  const answer = await fetch(`${there}/api/v2/GetCustomerVehicles`, { method: 'POST', body });
  expect(await answer.text()).toContain(DownloadUrl.replace(backend.url, there));
});

test('nobody is shown a picture that doesn’t lie in the store', async () => {
  const { call, world, url, close } = await startCalled();
  // The name alone makes the file known to the address check, which doesn't look at the disk.
  world.files.push('car.jpg');
  const driver = { driverName: 'A', driverPhone: '01911000000', vehicleId: null };
  const save = (imageUrl: string) => call('SAVE_DRIVER', { ...driver, imageUrl } as never, '01711000001');
  expect(await save('https://elsewhere.example/files/other.jpg')).toMatchObject({ Success: false });
  // Browsers read these as "//elsewhere.example/…", too.
  for (const start of ['/\\', '\\\\', '/\t/', '\u0001//', 'http:', 'https:'])
    expect(await save(`${start}elsewhere.example/files/other.jpg`)).toMatchObject({ Success: false });
  // These have no host of their own, so they are kept as they were sent.
  for (const bare of ['', 'car.jpg', '/store/images/icons/jeep.png'])
    expect(await save(bare)).toMatchObject({ Success: true });
  // The host is foreign but the path names a known file, so the address is accepted and saved with
  // this backend's own origin.
  expect(await save('http://10.0.2.2:8080/files/car.jpg')).toMatchObject({ Success: true });
  expect(world.drivers.at(-1)!.ImageUrl).toBe(`${url}/files/car.jpg`);
  const savePart = (...ImageURLs: unknown[]) =>
    call('SAVE_PRODUCT', { SupplierPrice: '5', StockCount: '1', ImageURLs } as never, '01711000003');
  // An array inside the array is turned into text before the check, so its address doesn't slip
  // through; the 5 below becomes '5' in the same way.
  expect(await savePart(['https://elsewhere.example/files/other.jpg'])).toMatchObject({ Success: false });
  expect(await savePart('car.jpg', 5)).toMatchObject({ SPPartsPriceResult: expect.anything() });
  expect(world.stock[0]!.ImageURLs).toEqual(['car.jpg', '5']);
  const AttributeValue = 'https://elsewhere.example/files/other.jpg';
  // The name that marks a picture stands in AttributeName beside the value, not in the key. In
  // DetailJson the address is hidden one level deeper, in text that has to be parsed first.
  const order = { service: 311, additionalServiceInformation: [{ AttributeName: 'IMAGE_URL', AttributeValue }] };
  const DetailJson = JSON.stringify({ partsPriceList: [{ iconUrl: AttributeValue }] });
  for (const refused of [
    await call('PLACE_ORDER', order as never, '01711000001'),
    await call('UPDATE_JOB_CARD', { DetailJson } as never, '01711000003'),
  ])
    expect(refused).toMatchObject({ Success: false, Note: 'This file was not found' });
  close();
});
