import { expect, test } from 'vitest';

import { commonTexts } from './tables/common';
import { eatingStyleTexts } from './tables/eatingStyles';
import { firstRunTexts } from './tables/firstRun';
import { menuTexts } from './tables/menu';
import { preferenceTexts } from './tables/preferences';
import { recipeTexts } from './tables/recipes';
import { shoppingListTexts } from './tables/shoppingList';

const entries: [string, string][] = [
  commonTexts,
  eatingStyleTexts,
  firstRunTexts,
  menuTexts,
  preferenceTexts,
  recipeTexts,
  shoppingListTexts,
].flatMap((table) => Object.entries(table));

/** What the callers give. */
const GIVEN: Record<string, string> = {
  generate_meal_confirmation_meals_per_week: 'count',
  recipes_browse_filters_with_count: 'count',
  menu_add_meal_accessibility_label: 'day',
  quick_add_title_for_day: 'day',
  edit_menu_delete_accessibility_label: 'name',
  grocery_list_later_change_refused: 'item',
};

test('no table replaces a text of another', () => {
  const keys = entries.map(([key]) => key);
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});

test('a text asks only for what its callers give', () => {
  const unanswered = entries.filter(([key, text]) =>
    [...text.matchAll(/\{(.*?)\}/g)].some(([, name]) => name !== GIVEN[key]),
  );
  expect(unanswered).toEqual([]);
});
