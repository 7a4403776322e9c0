/*
 * Checks what addressAt makes of a reply from the maps service, with the global fetch replaced so
 * that no request leaves the test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { addressAt } from './geocoding';

afterEach(() => vi.unstubAllGlobals());

const place = { latitude: 23.79, longitude: 90.4 };
const country = { types: ['country', 'political'], long_name: 'Bangladesh' };
const district = { types: ['administrative_area_level_2', 'political'], long_name: 'Dhaka District' };
const result = { formatted_address: 'Road 7, Dhaka', address_components: [country] };

// The district precedes the country in the first row, so parts have to be found by type, not by
// position.
test.each([
  ['the first result', [{ ...result, address_components: [district, country] }, result], 'Dhaka District'],
  ['no district', [result], ''],
])('an address with %s', async (_what, results, City) => {
  vi.stubGlobal('fetch', async () => Response.json({ results }));
  expect(await addressAt(place)).toEqual({ FullAddress: 'Road 7, Dhaka', City, Country: 'Bangladesh' });
});

test('a place without an address has empty fields, a failed search none', async () => {
  // An empty list still counts as an answer: addressAt throws when `results` itself is missing.
  vi.stubGlobal('fetch', async () => Response.json({ results: [] }));
  expect(await addressAt(place)).toEqual({ FullAddress: '', City: '', Country: '' });
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  await expect(addressAt(place)).rejects.toThrow();
});
