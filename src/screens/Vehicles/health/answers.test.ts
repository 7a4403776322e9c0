/*
 * Pins down how new answers are merged into a stored checklist, and which choices are offered
 * beside a stored answer.
 */
import { expect, test } from 'vitest';
import { slashedDay } from '#/i18n/dates';
import { answered, optionsOf } from './answers';

test('A checklist is sent with the new answers, and with all that the app knows nothing of', () => {
  const items = [
    {
      ItmId: 12,
      ItmNm: { en: 'Brakes', bn: 'ব্রেক' },
      Wrrnty: { en: 'Warranty', bn: 'ওয়ারেন্টি', vl: 'yes', Src: { by: 7 } },
      Rmrk: { en: 'Remark', bn: 'মন্তব্য', vl: 'old pads' },
      Scr: { en: 'Score', bn: 'স্কোর', vl: '4', nmbrvl: 4 },
      InspctnDt: { en: 'Inspected', bn: 'ইন্সপেকশন', vl: '01/02/2020' },
    },
  ];
  const [item] = items;
  // The empty Rmrk must replace 'old pads', since emptying is an answer too. Nothing comes of
  // '13_Scr', as no item has that id, and nmbrvl stays 4 beside the new '9'.
  expect(answered(items, { '12_Rmrk': '', '12_Scr': '9', '13_Scr': '1' })).toEqual([
    {
      ...item,
      Rmrk: { ...item!.Rmrk, vl: '' },
      Scr: { ...item!.Scr, vl: '9' },
      InspctnDt: { ...item!.InspctnDt, vl: slashedDay() },
    },
  ]);
});

// There are ten scores, so '9' and null leave 10, while '12' lies outside and is added as the
// 11th. 'By ear' joins two mechanisms.
test.each([
  ['Score', '12', 11],
  ['Score', '9', 10],
  ['Score', null, 10],
  ['Mechanism', 'By ear', 3],
])('%s: the stored answer %j stands among %d choices', (en, vl, count) => {
  const options = optionsOf({ en, bn: en, vl }, true);
  expect(options).toHaveLength(count);
  expect(options.some(({ value }) => value === vl)).toBe(!!vl);
});
