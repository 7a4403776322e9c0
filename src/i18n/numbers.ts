/** A number with commas between the thousands of its whole part: "1,234.5678". */
export const toCustomLocaleString = (amount: number | string) =>
  String(amount).replace(/(?<![.\d])\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','));
