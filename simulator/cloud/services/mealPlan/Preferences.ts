import * as v from 'valibot';

import type { EatingStyle, FavoriteIngredient, FoodToAvoid } from '#nutrition/base';

import { MEAL_TYPES } from './describeMeals';

/** What the service doesn't know, it doesn't mind. */
const anyOf = <Name extends string>() =>
  v.array(v.custom<Name>((value) => typeof value === 'string'));

/** As the phone keeps them, and sends them along. */
export const Preferences = v.object({
  EatingStyle: v.optional(v.custom<EatingStyle>((value) => typeof value === 'string')),
  DietaryConsiderations: v.optional(v.array(v.string())),
  PreferredCuisines: v.optional(v.array(v.string())),
  DislikedIngredients: v.optional(anyOf<FoodToAvoid>()),
  FavoriteIngredients: v.optional(anyOf<FavoriteIngredient>()),
  MealTypes: v.optional(v.array(v.picklist(MEAL_TYPES))),
});
