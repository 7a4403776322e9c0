/*
 * Checks where links of the app's own site lead a customer: each query string goes through
 * `linkedRoute`, and the name and id of the resulting route are compared.
 */
import { beforeAll, expect, test } from 'vitest';
import { speak } from '#/i18n/texts';
import { takesService } from '#/navigation/outside';
import { setRouteRules } from '#/navigation/rules';
import type { UserInfoRecord } from '#/records/accounts';
import { siteUrl } from '#/settings';
import { linkedRoute } from './appLinks';

beforeAll(async () => {
  speak('en');
  // `Payment_Selector` is listed without `outside`, and the case that names it expects no route.
  setRouteRules({ ServiceDetails_Screen: { outside: takesService }, CarWash: { outside: true }, Payment_Selector: {} });
});
const customer = { Role: 'customer' } as UserInfoRecord;

// A service with its own screen wins over `sn`, as 82 does over `CarWash`. For 999, which has
// none, `sn` decides, and without it the list opens.
test.each([
  ['id=82', 'EngineService', 82],
  ['id=82&sn=CarWash', 'EngineService', 82],
  ['id=3', 'InteriorCleaningService', 3],
  ['id=196', 'VerifiedFuel', 196],
  ['id=999', 'ServiceListByParent_Screen', 999],
  ['id=999&sn=ServiceDetails_Screen', 'ServiceDetails_Screen', 999],
  ['sn=CarWash', 'CarWash', undefined],
  ['id=abc', undefined, undefined],
  ['sn=Payment_Selector', undefined, undefined],
])('the link %s opens %s', (query, name, id) => {
  const route = linkedRoute(`${siteUrl}/?${query}`, customer);
  expect([route?.name, route?.params && 'id' in route.params ? route.params.id : undefined]).toEqual([name, id]);
});

test('a link of another site opens nothing', () => {
  expect(linkedRoute('https://example.com/?id=82', customer)).toBeUndefined();
  expect(linkedRoute(`https://example.com/${siteUrl}/?id=82`, customer)).toBeUndefined();
});
