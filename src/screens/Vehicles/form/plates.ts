import type { VehicleFormData } from '#/records/vehicles';

/** The parts of a number plate, each as a text: "ঢাকা মেট্রো - Dhaka Metro", "গ - GA", "23", "4567". */
export type RegistrationPlate = Pick<VehicleFormData, Extract<keyof VehicleFormData, `RegistrationPlate${string}`>>;

export const plateCityList = [
  'ঢাকা মেট্রো - Dhaka Metro',
  'চট্ট মেট্রো - Chatta Metro',
  'খুলনা মেট্রো - Khulna Metro',
  'সিলেট মেট্রো - Sylhet Metro',
  'বরিশাল মেট্রো - Barishal Metro',
  'রাজ মেট্রো - Raj Metro',
  'রংপুর মেট্রো - Rangpur Metro',
];

export const plateCategoryList = `
  অ - AU, ই - E, উ - U, এ - A, ক - KA, খ - KHA, গ - GA, ঘ - GHA, ঙ - UMO, চ - CHA, ছ - CHO, জ - JA, ঝ - JHA,
  ত - TA, থ - THA, ঢ - DHA, ড - DA, ট - TO, ঠ - THO, দ - DO, ধ - DHO, ন - NA, প - PA, ফ - FA, ব - BA, ভ - BHA,
  ম - MA, য - NJA, র - RA, ল - LA, শ - SHA, স - SA, হ - HA`
  .trim()
  .split(/,\s+/);

/** The plate as one text in Latin letters, "Dhaka Metro GA-23-4567"; what was typed only in Bengali stays Bengali. */
export function plateText(plate: RegistrationPlate) {
  const city = latinPart(plate.RegistrationPlateCityName, /[^a-z\d ]/gi);
  const category = latinPart(plate.RegistrationPlateCategory, /[^a-z\d]/gi);
  return `${city} ${category}-${plate.RegistrationPlateRegistrationNumber}-${plate.RegistrationPlateSerialNumber}`;
}

const latinPart = (text: string, others: RegExp) => text.replace(others, '').trim() || text.trim();

export const isWholePlate = (plate: RegistrationPlate) =>
  !!plate.RegistrationPlateCityName &&
  !!plate.RegistrationPlateCategory &&
  plate.RegistrationPlateRegistrationNumber.length === 2 &&
  plate.RegistrationPlateSerialNumber.length === 4;

/** A plate as the camera at a garage's gate read it, token by token: "['dhaka', 'metro', 'ga', '2', '3', …]". */
export function recognisedPlate(tokens = ''): RegistrationPlate {
  const read = tokens.split(', ').map((token) => token.replace(/[^a-z\d]/gi, ''));
  const [city = '', metro = '', category = ''] = read;
  const digits = read.filter((token) => /^\d$/.test(token)).join('');
  return {
    RegistrationPlateCityName: `${capital(city)} ${capital(metro)}`.trim(),
    RegistrationPlateCategory: category.toUpperCase(),
    RegistrationPlateRegistrationNumber: digits.slice(0, 2),
    RegistrationPlateSerialNumber: digits.slice(2),
  };
}

const capital = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);
