import { expect, test } from 'vitest';

import { suitsDiet } from './suitsDiet';

test.each([
  [['VEGAN', 'NUT_FREE'], ['VEGAN', 'NUT_FREE'], true],
  [['VEGAN'], ['VEGAN', 'NUT_FREE'], false],
  // Without tags, nobody knows what the meal contains.
  [undefined, ['NUT_FREE'], false],
  [undefined, ['CLASSIC'], true],
])('whether a meal that is %j is for somebody who eats %j: %s', (tags, diet, expected) => {
  const filters = diet.map((value) => ({ type: 'ALLERGENS', value }));
  expect(suitsDiet({ mealComponentId: 'meal', consumable: { tags } }, filters)).toBe(expected);
});
