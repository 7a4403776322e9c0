/*
 * Feeds distance texts through a stubbed `fetch`: commas are dropped, metres become kilometres
 * (850 m is 0.85), and unreadable or absent text gives undefined.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { roadsideDistance } from './roadsideDistance';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['12.4 km', 12.4],
  ['1,024 km', 1024],
  ['850 m', 0.85],
  ['far away', undefined],
  [undefined, undefined],
])('a way of %s', async (text, kilometres) => {
  vi.stubGlobal('fetch', async () => Response.json({ rows: [{ elements: [{ distance: { text } }] }] }));
  expect(await roadsideDistance({ latitude: 23.79, longitude: 90.4 })).toBe(kilometres);
});
