import * as v from 'valibot';

import { MEAL_TYPES } from './describeMeals';

/** What the service doesn't know, it doesn't mind. */
const Names = v.optional(v.pipe(v.array(v.string()), v.readonly()));

/** As the phone keeps them, and sends them along. */
export const Preferences = v.object({
  EatingStyle: v.optional(v.string()),
  DietaryConsiderations: Names,
  PreferredCuisines: Names,
  DislikedIngredients: Names,
  FavoriteIngredients: Names,
  MealTypes: v.optional(v.pipe(v.array(v.picklist(MEAL_TYPES)), v.readonly())),
});
export type Preferences = v.InferOutput<typeof Preferences>;
