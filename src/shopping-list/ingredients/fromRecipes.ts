import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { IngredientUnit } from '#nutrition/client';
import { filterMap, Log } from '#platform/utilities';
import type { CatalogIngredient, IngredientCategory } from '#programs/base';

import { readQuantity, toQuantity } from './amounts';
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

function createListIngredient(
  name: string | null | undefined,
  quantity: number,
  unit: string | null | undefined,
): ListIngredient | undefined {
  const trimmed = name?.trim();
  if (trimmed) return { name: trimmed, quantity, unit: unit || IngredientUnit.COUNT };
  Log.error(NUTRITION_ERROR_LOG_TAG, 'Ingredient is missing name');
  return undefined;
}

const createListIngredientFromSingleCatalogIngredient = ({
  ingredient,
  ingredientText,
  ingredientQuantity,
  ingredientMeasurement,
}: CatalogIngredient) =>
  createListIngredient(
    ingredient?.trim() || ingredientText,
    readQuantity(ingredientQuantity),
    ingredientMeasurement,
  );

const createListIngredientFromSingleMealPlanIngredient = ({
  name,
  quantity,
  unit,
}: MealPlanIngredient) => createListIngredient(name, toQuantity(quantity), unit);

export const createListIngredientsFromCatalogIngredients = ({
  ingredientCategories,
}: CatalogIngredientList): ListIngredient[] =>
  ingredientCategories.flatMap(({ ingredientItems }) =>
    filterMap(ingredientItems, createListIngredientFromSingleCatalogIngredient),
  );

export const createListIngredientsFromMealPlanRecipeConsumableV1 = ({
  ingredients,
}: MealPlanConsumable): ListIngredient[] =>
  filterMap(ingredients ?? [], createListIngredientFromSingleMealPlanIngredient);

export const createListIngredientsFromMealComponentViewV1 = (
  components: readonly MealPlanComponent[],
): ListIngredient[] =>
  components.flatMap(({ consumable }) =>
    consumable ? createListIngredientsFromMealPlanRecipeConsumableV1(consumable) : [],
  );
