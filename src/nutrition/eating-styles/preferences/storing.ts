import { FavoriteIngredient, FoodToAvoid, MealType } from '#nutrition/base';
import {
  nutritionPreferencesClient,
  type PreferenceType,
  type PreferenceUpdate,
} from '#nutrition/client';

import { ALL, NONE } from './configuration';

type Selection = readonly string[];

const withoutNone = (selection: Selection): Selection =>
  selection.includes(NONE) ? [] : selection;

function chosenOf<Member extends string>(
  vocabulary: Readonly<Record<string, Member>>,
  selection: Selection,
): Member[] {
  const members = Object.values(vocabulary);
  return withoutNone(selection).flatMap((id) => members.filter((member) => member === id));
}

/**
 * The update that stores a selection, also for `planThisWeek` when the menu has to follow.
 * Undefined for an eating style, which is only stored with the plan, and for a shopping day that
 * wasn't chosen.
 */
export function getPreferenceUpdate(
  type: PreferenceType,
  selection: Selection,
): PreferenceUpdate | undefined {
  switch (type) {
    case 'MealTypes':
      return { type, value: chosenOf(MealType, selection) };
    case 'DislikedIngredients':
      return { type, value: chosenOf(FoodToAvoid, selection) };
    case 'FavoriteIngredients':
      return { type, value: chosenOf(FavoriteIngredient, selection) };
    case 'DietaryConsiderations':
      return { type, value: withoutNone(selection) };
    case 'PreferredCuisines':
      return { type, value: selection.includes(ALL) ? [ALL] : selection };
    case 'ShoppingDay': {
      const [value] = selection;
      return value === undefined ? undefined : { type, value };
    }
    case 'EatingStyle':
      return undefined;
  }
}

/**
 * Gets the function that stores a selection of this preference. It rejects when nothing was stored.
 */
export const getStorePreference =
  (key: PreferenceType) =>
  async (selection: Selection): Promise<void> => {
    const update = getPreferenceUpdate(key, selection);
    if (update) await nutritionPreferencesClient.setPreference(update);
  };
