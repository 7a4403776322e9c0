/**
 * The problems of an order, as the garage reads them. A listed one goes by its own number; those that the customer typed
 * take the lowest numbers that are left, as order pages show only the first eleven.
 */
export function problemTexts(typed: string[], listed: { id: number; text: string }[]) {
  const taken = new Set(listed.map(({ id }) => id));
  const texts = typed.map((text) => text.trim()).filter(Boolean);
  const free = Array.from({ length: texts.length + taken.size }, (_, index) => index + 1).filter((n) => !taken.has(n));
  return Object.fromEntries([
    ...texts.map((text, index) => [`Text_Problem${free[index]}`, text]),
    ...listed.map(({ id, text }) => [`Text_Problem${id}`, text]),
  ]) as Record<string, string>;
}
