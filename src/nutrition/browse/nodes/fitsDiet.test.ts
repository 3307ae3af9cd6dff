/*
 * Checks through the list of main ingredients which categories are left for a diet.
 */
import { expect, test } from 'vitest';

import { getMainIngredients } from './nodes';

const namesFor = (...diet: string[]) => {
  const filters = diet.map((value) => ({ type: 'ALLERGENS', value }));
  return getMainIngredients(undefined, filters).map(({ name }) => name);
};

test('no category is of what the person can’t eat', () => {
  expect(namesFor()).toHaveLength(20);
  // Eleven of the twenty drop out. The nine left run row by row, so Potatoes, fifth in the left
  // column, comes last.
  expect(namesFor('VEGAN', 'NUT_FREE').join(', ')).toBe(
    'Beans, Rice & grains, Fruit, Squash, Leafy greens, Tofu, Pasta, Tomatoes, Potatoes',
  );
  expect(namesFor('VEGETARIAN')).toContain('Eggs');
  expect(namesFor('FISH_FREE')).not.toContain('Fish');
});
