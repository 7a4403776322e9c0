import { AsYouType, parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/min';

/** The number as the back end knows its owner, or nothing while it can't be one. It never names the country. */
export function wirePhone(typed: string, country: CountryCode) {
  const number = parsePhoneNumberFromString(typed, country);
  return number?.isValid() ? `0${number.nationalNumber}` : undefined;
}

/** What the field shows for what was typed: the country's own way to group the digits. */
export const groupDigits = (typed: string, country: CountryCode) => new AsYouType(country).input(typed);

/** The digits after a change of the field. Deleting a sign that the grouping put there deletes the digit before it. */
export function digitsOf(text: string, shown: string) {
  const digits = text.replace(/[^\d+]/g, '');
  const onlySignGone = text.length < shown.length && digits === shown.replace(/[^\d+]/g, '');
  return onlySignGone ? digits.slice(0, -1) : digits;
}
