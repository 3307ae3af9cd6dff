import type { FoodToAvoid } from '#nutrition/base';
import type { PreferenceType } from '#nutrition/client';

import { ALL, getConfigurationForPreference, NONE } from './configuration';

const standsAlone = (id: string) => id === NONE || id === ALL;

/** The selection after a press on an option. "NONE" and "ALL" exclude the rest. */
export function pressOption(
  key: PreferenceType,
  selection: readonly string[],
  id: string,
): readonly string[] {
  if (getConfigurationForPreference(key).isSingleChoice) return [id];
  if (selection.includes(id)) return selection.filter((chosen) => chosen !== id);
  if (standsAlone(id)) return [id];
  return [...selection.filter((chosen) => !standsAlone(chosen)), id];
}

/** The foods to avoid that go with a dietary restriction. */
const restrictionToPreselectDislikes: Readonly<Record<string, readonly FoodToAvoid[] | undefined>> =
  {
    // The list of foods to avoid has no dairy, so eggs remain.
    DAIRY_FREE: ['EGGS'],
    EGG_FREE: ['EGGS'],
    EXCLUDES_RED_MEAT: ['BEEF', 'LAMB'],
    FISH_FREE: ['SEAFOOD'],
    GLUTEN_FREE: [],
    HIGH_FIBER: [],
    LOW_FAT: [],
    LOW_SODIUM: [],
    NUT_FREE: ['PEANUTS'],
    SHELLFISH_FREE: ['SEAFOOD'],
    SUGAR_CONSCIOUS: [],
    VEGAN: ['BEEF', 'CHICKEN', 'EGGS', 'LAMB', 'PORK', 'SEAFOOD'],
    VEGETARIAN: ['BEEF', 'CHICKEN', 'LAMB', 'PORK', 'SEAFOOD'],
  };

const foodsOf = (restrictions: readonly string[]): readonly string[] =>
  restrictions.flatMap((restriction) => restrictionToPreselectDislikes[restriction] ?? []);

interface AvoidedFoods {
  DislikedIngredients: readonly string[];
  /** Foods that a restriction has added, which may include some that were removed since. */
  foodsOfRestrictions: readonly string[];
}

/**
 * Updates the foods to avoid after a change of restrictions. A new restriction adds all of its
 * foods. One that ends removes those that it added, except those of another restriction. Foods that
 * the person chose stay: they may be a matter of faith.
 */
export function followRestrictions(
  { DislikedIngredients: dislikes, foodsOfRestrictions }: AvoidedFoods,
  before: readonly string[],
  after: readonly string[],
): AvoidedFoods {
  const held = foodsOf(before);
  const kept = foodsOf(after);
  const begun = foodsOf(after.filter((restriction) => !before.includes(restriction)));
  const brought = foodsOfRestrictions.filter((food) => held.includes(food));
  const left = dislikes.filter(
    (food) => !standsAlone(food) && (!brought.includes(food) || kept.includes(food)),
  );
  const foods = [...new Set([...left, ...begun])];
  return {
    DislikedIngredients: foods.length === 0 && dislikes.length > 0 ? [NONE] : foods,
    foodsOfRestrictions: [...brought, ...begun.filter((food) => !dislikes.includes(food))],
  };
}
