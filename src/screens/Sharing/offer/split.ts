/** How an hour's rate is shared, in whole taka. */
export function split(rate: number, commission: number) {
  const driver = Math.floor((commission / 100) * rate);
  return { driver, owner: Math.floor(rate - driver) };
}
