/*
 * Checks that ids stay unique after a removal, so that removing the newest picture takes no other
 * with it.
 */
import { expect, test } from 'vitest';
import { withImage, withoutImage } from './imageList';

// Without id 0 the list holds 1 and 2, and 'd' gets 3. Its length would have given 2 again, the id
// of 'c'.
test('a picture added after a removal never goes with another one', () => {
  const three = ['a', 'b', 'c'].reduce(withImage, []);
  expect(three.map(({ id }) => id)).toEqual([0, 1, 2]);
  const changed = withImage(withoutImage(three, 0), 'd');
  expect(withoutImage(changed, changed.at(-1)!.id)).toEqual(three.slice(1));
});
