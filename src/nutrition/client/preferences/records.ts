import type { EatingStyle, FavoriteIngredient, FoodToAvoid, MealType } from '#nutrition/base';

/** What somebody has said about how they eat. What they never set is absent. */
export interface NutritionEatingPreferences {
  EatingStyle?: EatingStyle;
  /** "NUT_FREE", "VEGETARIAN" and the like. */
  DietaryConsiderations?: readonly string[];
  /** "ALL" stands for every cuisine. */
  PreferredCuisines?: readonly string[];
  DislikedIngredients?: readonly FoodToAvoid[];
  FavoriteIngredients?: readonly FavoriteIngredient[];
  /** "MONDAY" to "SUNDAY". */
  ShoppingDay?: string;
  /** Those to plan. None: the person plans by hand. */
  MealTypes?: readonly MealType[];
}

export type PreferenceType = keyof NutritionEatingPreferences;

export type PreferenceUpdate = {
  [Type in PreferenceType]-?: { type: Type; value: NonNullable<NutritionEatingPreferences[Type]> };
}[PreferenceType];
