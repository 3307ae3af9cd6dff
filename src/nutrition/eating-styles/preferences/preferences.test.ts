import { beforeEach, expect, test } from 'vitest';

import { nutritionPreferencesClient, type PreferenceType } from '#nutrition/client';

import { startNutrition } from '../../nutrition.fixtures';
import { getConfigurationForPreference } from './configuration';
import {
  getPreferenceUpdateConfirmationTitle,
  getUpdatePreferenceButtonDetails,
} from './descriptions';
import { followRestrictions, pressOption } from './selections';
import { getStorePreference } from './storing';

beforeEach(startNutrition);

const KEYS: readonly PreferenceType[] = [
  'MealTypes',
  'DietaryConsiderations',
  'DislikedIngredients',
  'FavoriteIngredients',
  'PreferredCuisines',
  'ShoppingDay',
  'EatingStyle',
];

test.each(KEYS)('every option of %s has a name of its own', (key) => {
  const { options } = getConfigurationForPreference(key);
  const names = options.map(({ text }) => text);
  expect(names).not.toContain('');
  expect(new Set(names).size).toBe(names.length);
  expect(getPreferenceUpdateConfirmationTitle(key)).toMatch(/^Change your|^Change the/);
});

test.each<[PreferenceType, string[], unknown]>([
  ['DislikedIngredients', ['NONE', 'EGGS'], []],
  ['DislikedIngredients', ['PEANUTS', 'EGGS'], ['PEANUTS', 'EGGS']],
  ['FavoriteIngredients', ['NONE'], []],
  ['MealTypes', ['NONE'], []],
  ['DietaryConsiderations', ['NUT_FREE', 'VEGAN'], ['NUT_FREE', 'VEGAN']],
  ['PreferredCuisines', ['THAI', 'ALL', 'NORDIC'], ['ALL']],
  ['ShoppingDay', ['SATURDAY'], 'SATURDAY'],
  ['ShoppingDay', [], undefined],
  ['EatingStyle', ['VEGAN'], undefined],
])('%s with %j stores %j', async (key, selection, stored) => {
  await getStorePreference(key)(selection);
  const preferences = await nutritionPreferencesClient.getNutritionEatingPreferences();
  expect(preferences).toEqual(stored === undefined ? {} : { [key]: stored });
});

test.each<[PreferenceType, string[] | undefined, string | undefined]>([
  ['MealTypes', undefined, undefined],
  ['MealTypes', [], undefined],
  ['MealTypes', ['DINNER', 'BREAKFAST'], 'Dinner, Breakfast'],
  ['MealTypes', ['NONE'], "None, I'll add meals myself"],
  ['FavoriteIngredients', ['NONE'], 'Skip for now'],
  ['FavoriteIngredients', ['NONE', 'KALE'], 'Skip for now, Kale'],
  ['DietaryConsiderations', ['NONE'], 'None'],
  // The second value can't be chosen on this phone.
  ['DietaryConsiderations', ['NUT_FREE', 'LOW_FAT', 'VEGAN'], 'No nuts, Vegan'],
  ['PreferredCuisines', ['THAI', 'ALL'], 'All cuisines'],
  ['EatingStyle', ['KETOGENIC_FRIENDLY'], 'Keto'],
])('%s with %j reads "%s"', (key, selection, description) => {
  expect(getUpdatePreferenceButtonDetails(key, selection).description).toBe(description);
});

test.each<[PreferenceType, string[], string, string[]]>([
  ['MealTypes', ['LUNCH'], 'DINNER', ['LUNCH', 'DINNER']],
  ['MealTypes', ['LUNCH', 'DINNER'], 'LUNCH', ['DINNER']],
  ['MealTypes', ['LUNCH', 'DINNER'], 'NONE', ['NONE']],
  ['PreferredCuisines', ['ALL'], 'THAI', ['THAI']],
  ['ShoppingDay', ['MONDAY'], 'FRIDAY', ['FRIDAY']],
])('%s: %j and a press on %s make %j', (key, selection, pressed, chosen) => {
  expect(pressOption(key, selection, pressed)).toEqual(chosen);
});

const MEAT = ['BEEF', 'CHICKEN', 'LAMB', 'PORK'];
const OF_ALL = [...MEAT, 'EGGS', 'PEANUTS', 'SEAFOOD'];

test.each<[string, string[], string[], string[], string[], string[]?]>([
  ['begins', ['TOFU', 'LAMB'], [], ['EXCLUDES_RED_MEAT'], ['TOFU', 'LAMB', 'BEEF']],
  ['begins where nothing was avoided', ['NONE'], ['NONE'], ['NUT_FREE'], ['PEANUTS']],
  ['without foods begins', ['NONE'], [], ['GLUTEN_FREE'], ['NONE']],
  ['begins before the question about foods', [], [], ['NUT_FREE'], ['PEANUTS']],
  ['ends', ['TOFU', ...MEAT, 'SEAFOOD'], ['VEGETARIAN'], [], ['TOFU']],
  ['ends, and pork was the person’s choice', MEAT, ['VEGETARIAN'], [], ['PORK'], MEAT.slice(0, 3)],
  ['ends, and nobody knows who brought its foods', MEAT, ['VEGETARIAN'], ['NONE'], MEAT, []],
  ['ends and leaves nothing', ['PEANUTS'], ['NUT_FREE'], ['NONE'], ['NONE']],
  [
    'ends, and another has its food too',
    ['SEAFOOD'],
    ['FISH_FREE', 'SHELLFISH_FREE'],
    ['FISH_FREE'],
    ['SEAFOOD'],
  ],
  [
    'ends for a stricter one',
    [...MEAT, 'SEAFOOD'],
    ['VEGETARIAN'],
    ['VEGAN'],
    [...MEAT, 'SEAFOOD', 'EGGS'],
  ],
  ['ends for a looser one', ['EGGS', ...MEAT, 'SEAFOOD'], ['VEGAN'], ['EGG_FREE'], ['EGGS']],
  [
    'stays, though its food was unticked',
    MEAT,
    ['VEGETARIAN'],
    ['VEGETARIAN', 'NUT_FREE'],
    [...MEAT, 'PEANUTS'],
  ],
])(
  'a restriction %s: %j, with %j and then %j, become %j',
  (_, DislikedIngredients, before, after, foods, foodsOfRestrictions = OF_ALL) => {
    const avoided = { DislikedIngredients, foodsOfRestrictions };
    expect(followRestrictions(avoided, before, after).DislikedIngredients).toEqual(foods);
  },
);

test('what was avoided before any restriction outlasts several that come and go', () => {
  const diets = [[], ['VEGETARIAN'], ['VEGETARIAN', 'VEGAN'], ['VEGAN'], [], ['VEGETARIAN'], []];
  let avoided: ReturnType<typeof followRestrictions> = {
    DislikedIngredients: ['PORK'],
    foodsOfRestrictions: [],
  };
  for (const [place, diet] of diets.entries()) {
    avoided = followRestrictions(avoided, diets[place - 1] ?? [], diet);
  }
  expect(avoided.DislikedIngredients).toEqual(['PORK']);
});
