import * as v from 'valibot';

import { MEAL_TYPES } from './describeMeals';

/** Names of foods or cuisines. The service ignores those that it doesn't know. */
const Names = v.optional(v.pipe(v.array(v.string()), v.readonly()));

/** Food preferences as the phone keeps them, and sends them along. */
export const Preferences = v.object({
  EatingStyle: v.optional(v.string()),
  DietaryConsiderations: Names,
  PreferredCuisines: Names,
  DislikedIngredients: Names,
  FavoriteIngredients: Names,
  MealTypes: v.optional(v.pipe(v.array(v.picklist(MEAL_TYPES)), v.readonly())),
});
export type Preferences = v.InferOutput<typeof Preferences>;
