import { AsYouType, parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/min';

/** The number as the back end knows its owner, or nothing while it can't be one. It never names the country. */
export function wirePhone(typed: string, country: CountryCode) {
  const number = parsePhoneNumberFromString(typed, country);
  return number?.isValid() ? `0${number.nationalNumber}` : undefined;
}

/**
 * Whether a foreign number would go out as somebody's mobile number in Bangladesh: the code would wake a stranger, and
 * open his account.
 */
export const isStrangers = (typed: string, country: CountryCode) =>
  parsePhoneNumberFromString(typed, country)?.countryCallingCode !== '880' &&
  /^01[3-9]\d{8}$/.test(wirePhone(typed, country) ?? '');

/** What the field shows for what was typed: the country's own way to group the digits. */
export const groupDigits = (typed: string, country: CountryCode) => new AsYouType(country).input(typed);

/** The digits after a change of the field. Deleting a sign that the grouping put at its end deletes the digit before it. */
export function digitsOf(text: string, shown: string) {
  const digits = text.replace(/[^\d+]/g, '');
  const isSignGone = /\D$/.test(shown) && text === shown.slice(0, -1);
  return isSignGone ? digits.slice(0, -1) : digits;
}
