import { fieldsOf, type HealthJsonField, type HealthJsonItem } from '#/records/health';

/** The checklist with its questions changed; everything else in it stays. */
export const mapFields = (
  items: HealthJsonItem[],
  change: (field: HealthJsonField, key: string, index: number) => object,
) =>
  items.map((item, index) => ({
    ...item,
    ...Object.fromEntries(fieldsOf(item).map(([key, field]) => [key, { ...field, ...change(field, key, index) }])),
  }));

/** A filled-in checklist with each answer also in the form in which it is shown and counted. */
export const understood = (items: HealthJsonItem[]) =>
  mapFields(items, ({ tp, vl }, key) => ({
    ...(tp === 'bool' && { blvl: vl === 'true' }),
    ...(key === 'Scr' && { nmbrvl: Number(vl) || 0 }),
  }));

export function scoresOf(items: HealthJsonItem[]) {
  const given = items.map(({ Scr }) => Scr?.nmbrvl ?? 0).filter(Boolean);
  const average = given.reduce((sum, score) => sum + score, 0) / (given.length || 1);
  return {
    AverageScore: Math.round(average * 10) / 10,
    DiagnosisPercent: Math.round((100 * given.length) / (items.length || 1)),
  };
}
