/*
 * Checks which services a garage prices, when enough is chosen to ask for a price, and how the
 * choices become the conditions sent along.
 */
import { expect, test } from 'vitest';
import { conditionsOf, isChosen, isPriced, nothingChosen } from './servicePrices';

test('groups and insurance have no price of a garage', () =>
  expect([{ Id: 105, ChildCount: 2 }, { Id: 68 }, { Id: 106, ChildCount: 0 }].map(isPriced)).toEqual([
    false,
    false,
    true,
  ]));

test('painting is priced by all that it depends on, a wash by the vehicle, an oil change at once', () => {
  // Everything but the color is chosen here, which is enough for a wash but not for painting.
  // Booth 3 means "without" and gives false below, while roof 1 gives true.
  const painted = { vehicle: 1 as const, booth: 3, roof: 1, color: null };
  expect([132, 2, 106].map((id) => isChosen(id, nothingChosen))).toEqual([false, false, true]);
  expect([132, 2].map((id) => isChosen(id, painted))).toEqual([false, true]);
  expect(isChosen(132, { ...painted, color: 2 })).toBe(true);
  expect(conditionsOf(132, { ...painted, color: 2 })).toEqual({
    IsBoothForPaintSvc: false,
    WithRoofForPaintSvc: true,
    ColorTypeForPaintSvc: 2,
  });
});
