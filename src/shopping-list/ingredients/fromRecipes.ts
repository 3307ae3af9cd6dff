import type { IngredientCategory } from '#programs/base';

import type { ListIngredient } from './ListIngredient';

/** A recipe's ingredients, as its page has them. */
export interface CatalogIngredientList {
  ingredientCategories: readonly IngredientCategory[];
}

/** What the meal plan says of an ingredient, as far as a shopping list needs it. */
export interface MealPlanIngredient {
  name?: string | null;
  quantity?: number | null;
  unit?: string | null;
}

export interface MealPlanConsumable {
  ingredients?: readonly MealPlanIngredient[] | null;
}

export interface MealPlanComponent {
  consumable?: MealPlanConsumable | null;
}

// Not built yet.

export function createListIngredientsFromCatalogIngredients(
  _list: CatalogIngredientList,
): ListIngredient[] {
  return [];
}

export function createListIngredientsFromMealComponentViewV1(
  _components: readonly MealPlanComponent[],
): ListIngredient[] {
  return [];
}

export function createListIngredientsFromMealPlanRecipeConsumableV1(
  _consumable: MealPlanConsumable,
): ListIngredient[] {
  return [];
}
