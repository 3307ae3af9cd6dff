import { expect, test } from 'vitest';

import { commonTexts } from './tables/common';
import { eatingStyleTexts } from './tables/eatingStyles';
import { firstRunTexts } from './tables/firstRun';
import { menuTexts } from './tables/menu';
import { preferenceTexts } from './tables/preferences';
import { recipeTexts } from './tables/recipes';

const keys = [
  commonTexts,
  eatingStyleTexts,
  firstRunTexts,
  menuTexts,
  preferenceTexts,
  recipeTexts,
].flatMap((table) => Object.keys(table));

test('no table replaces a text of another', () => {
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});
