import * as v from 'valibot';

import { EatingStyle, FavoriteIngredient, FoodToAvoid, MealType } from '#nutrition/base';
import { ifReadable, type FieldsOf } from '#platform/utilities';

import type { NutritionEatingPreferences } from './records';

/** Without the members that this version doesn't know. */
function knownOf<const Vocabulary extends Readonly<Record<string, string>>>(
  vocabulary: Vocabulary,
) {
  const Member = v.enum(vocabulary);
  return v.pipe(
    v.array(v.unknown()),
    v.transform((values) => values.filter((value) => v.is(Member, value))),
  );
}

/** What a person can't eat is never left out: a record without it can't be read as a whole. */
export const EatingPreferences = v.object({
  EatingStyle: ifReadable(v.enum(EatingStyle)),
  DietaryConsiderations: v.optional(v.array(v.string())),
  PreferredCuisines: ifReadable(v.array(v.string())),
  DislikedIngredients: v.optional(knownOf(FoodToAvoid)),
  FavoriteIngredients: ifReadable(knownOf(FavoriteIngredient)),
  ShoppingDay: ifReadable(v.string()),
  MealTypes: ifReadable(knownOf(MealType)),
} satisfies FieldsOf<NutritionEatingPreferences>);
