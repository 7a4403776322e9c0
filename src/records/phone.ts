/** A phone number however it was written, as the back end compares it: "+8801711-000001" is "01711000001". */
export function nationalPhone(text: string) {
  const digits = text.replace(/\D/g, '').replace(/^(880|0)/, '');
  return digits && `0${digits}`;
}

export const isPhone = (text: string) => /^\d{11}$/.test(nationalPhone(text));
