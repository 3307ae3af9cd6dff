import type { EatingStyle, FavoriteIngredient, FoodToAvoid, MealType } from '#nutrition/base';

/** A person's eating preferences. Those that were never set are absent. */
export interface NutritionEatingPreferences {
  EatingStyle?: EatingStyle;
  /** Dietary restrictions, such as "NUT_FREE" or "VEGETARIAN". */
  DietaryConsiderations?: readonly string[];
  /** The preferred cuisines. "ALL" stands for every one. */
  PreferredCuisines?: readonly string[];
  DislikedIngredients?: readonly FoodToAvoid[];
  FavoriteIngredients?: readonly FavoriteIngredient[];
  /** The day for shopping, from "MONDAY" to "SUNDAY". */
  ShoppingDay?: string;
  /** The meals to plan. An empty list means that the person plans by hand. */
  MealTypes?: readonly MealType[];
}

export type PreferenceType = keyof NutritionEatingPreferences;

export type PreferenceUpdate = {
  [Type in PreferenceType]-?: { type: Type; value: NonNullable<NutritionEatingPreferences[Type]> };
}[PreferenceType];
