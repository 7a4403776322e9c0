import { latinDigits } from '#/i18n/numbers';

/** The digits as they are spoken, in either language or in a mix of both. */
const spoken = [
  ['zero', 'o', 'oh', 'শূন্য', 'জিরো'],
  ['one', 'এক', 'ওয়ান'],
  ['two', 'দুই', 'টু'],
  ['three', 'তিন', 'থ্রি', 'থ্রী'],
  ['four', 'চার', 'ফোর'],
  ['five', 'পাঁচ', 'ফাইভ'],
  ['six', 'ছয়', 'সিক্স'],
  ['seven', 'সাত', 'সেভেন'],
  ['eight', 'আট', 'এইট'],
  ['nine', 'নয়', 'নাইন'],
];
const repeats = [
  ['double', 'ডাবল', 'ডবল'],
  ['triple', 'ট্রিপল'],
];
/** Some letters can be written in two ways. */
const placeIn = (words: string[][], word: string) =>
  words.findIndex((same) => same.some((one) => one.normalize('NFC') === word));

/** Whether somebody names a mobile number, by what a speech listener has understood. It may have missed a digit. */
export function namesPhone(words: string) {
  let times = 1;
  const digits = latinDigits(words.toLowerCase().normalize('NFC'))
    .split(/[^\p{L}\p{M}\d]+/u)
    .map((word) => {
      const repeat = placeIn(repeats, word);
      if (repeat >= 0) {
        times = repeat + 2;
        return '';
      }
      const digit = placeIn(spoken, word);
      const said = digit < 0 ? word : String(digit).repeat(times);
      times = 1;
      return said;
    })
    .join('');
  return /01[3-9]\d{7}/.test(digits);
}
