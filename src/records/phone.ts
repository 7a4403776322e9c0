import { latinDigits } from '#/i18n/numbers';

/** A phone number however it was written, as the back end compares it: "+8801711-000001" is "01711000001". */
export function nationalPhone(text: string) {
  const digits = latinDigits(text)
    .replace(/\D/g, '')
    .replace(/^((00)?880|0)/, '');
  return digits && `0${digits}`;
}

/** Whether that number is whole, and nothing else was written. */
export const isPhone = (text: string) => /^\d{11}$/.test(nationalPhone(text)) && !/\p{L}/u.test(text);

/** The same with the country code in front, as records carry it: "+8801711000001". */
export const wholePhone = (text: string) => nationalPhone(text) && `+88${nationalPhone(text)}`;

/** The same as some calls want it, without the zero that both forms share: "1711000001". */
export const barePhone = (text: string) => nationalPhone(text).slice(1);
