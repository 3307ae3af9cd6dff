import * as v from 'valibot';

import { EatingStyle, FavoriteIngredient, FoodToAvoid, MealType } from '#nutrition/base';
import { ifReadable, type FieldsOf } from '#platform/utilities';

import type { NutritionEatingPreferences } from './records';

/** A list without the values that this version doesn't know. */
function knownOf<const Vocabulary extends Readonly<Record<string, string>>>(
  vocabulary: Vocabulary,
) {
  const Member = v.enum(vocabulary);
  return v.pipe(
    v.array(v.unknown()),
    v.transform((values) => values.filter((value) => v.is(Member, value))),
  );
}

/**
 * The schema of the preferences. Unknown values for what a person can't eat are never left out, but
 * make the whole record unreadable.
 */
export const EatingPreferences = v.object({
  EatingStyle: ifReadable(v.enum(EatingStyle)),
  DietaryConsiderations: v.optional(v.array(v.string())),
  PreferredCuisines: ifReadable(v.array(v.string())),
  DislikedIngredients: v.optional(knownOf(FoodToAvoid)),
  FavoriteIngredients: ifReadable(knownOf(FavoriteIngredient)),
  ShoppingDay: ifReadable(v.string()),
  MealTypes: ifReadable(knownOf(MealType)),
} satisfies FieldsOf<NutritionEatingPreferences>);
