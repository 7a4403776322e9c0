/** A number with commas between the thousands of its whole part: "1,234.5678". */
export const toCustomLocaleString = (amount: number | string) =>
  String(amount).replace(/(?<![.\d])\d+/g, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','));

/** Sums of prices carry binary fractions; nobody pays less than a paisa. */
export const toPaisa = (amount: number) => Math.round(amount * 100) / 100;

type Amount = number | string | null | undefined;

/**
 * An amount as screens show it, in Latin digits in both languages: "৳1,234.5", and "৳ –" as long as nobody knows it. An
 * empty sign leaves the number.
 */
export const taka = (amount: Amount, sign?: string) => toCustomLocaleString(plainTaka(amount, sign));

/** The same without commas, as histories have it. */
export function plainTaka(amount: Amount, sign = '৳') {
  if (amount === null || amount === undefined || Number.isNaN(amount)) return `${sign.trim()} –`.trim();
  return sign + (typeof amount === 'number' ? toPaisa(amount) : amount);
}

const small =
  ' one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen'.split(
    ' ',
  );
const tens = '  twenty thirty forty fifty sixty seventy eighty ninety'.split(' ');
const belowHundred = (n: number) => small[n] ?? `${tens[Math.floor(n / 10)]} ${small[n % 10]}`.trim();

/** An amount as an invoice spells it, in whole taka; empty when it can't be written in nine digits. */
export function AmountInWords(amount: number | string) {
  const taka = Math.round(Number(amount));
  if (!(taka >= 0 && taka < 1e9)) return '';
  const words = Object.entries({
    crore: taka / 1e7,
    lakh: taka / 1e5,
    thousand: taka / 1e3,
    hundred: (taka / 100) % 10,
  })
    .map(([name, count]) => [belowHundred(Math.floor(count) % 100), name])
    .filter(([count]) => count)
    .flat();
  const rest = belowHundred(taka % 100);
  if (rest) words.push(...(words.length ? ['and'] : []), rest);
  return words.join(' ') || 'zero';
}

/** A number in Bengali digits; of other signs only the decimal point stays. */
export const BengaliDigits = (number: number | string = 0) =>
  String(number)
    .replace(/[^\d.]/g, '')
    .replace(/\d/g, (digit) => '০১২৩৪৫৬৭৮৯'.charAt(Number(digit)));

/**
 * A number as it is typed: in either digits, with blanks, or with commas between its thousands. The wire takes it plain;
 * what is no number yet stays as it is.
 */
export function plainNumber(text: string) {
  const digits = latinDigits(text).replace(/(?<=\d)\s+(?=\d|$)|^\s+/g, '');
  return /^\d{1,3}(,\d{2,3})*,\d{3}(\.\d+)?$/.test(digits) ? digits.replaceAll(',', '') : digits;
}

/** What was typed as a number of 0 or more, a `whole` one if need be. Anything else is none, and stays so in every comparison. */
export function typedNumber(text: string, whole = false) {
  const plain = plainNumber(text);
  return (whole ? /^\d+$/ : /^\d+(\.\d+)?$/).test(plain) ? Number(plain) : NaN;
}

/** An empty field is no wrong one. */
export const fitsNumber = (text: string, whole?: boolean) => !text.trim() || typedNumber(text, whole) >= 0;

/** The same text with its Bengali digits as Latin ones: keyboards give either, the wire takes these. */
export const latinDigits = (text: string) =>
  text.replace(/[০-৯]/g, (digit) => String(digit.charCodeAt(0) - '০'.charCodeAt(0)));
