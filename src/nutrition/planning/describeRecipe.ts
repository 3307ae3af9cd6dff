import type { MealPlanConsumable } from '#nutrition/client';
import { createCustomError } from '#platform/utilities';
import { getLabDomain } from '#programs/base';
import { recipePages } from '#programs/data';
import { createListIngredientsFromCatalogIngredients } from '#shopping-list';

const CALLER_ID = 'MealPlan';

/** The catalog has no data on the recipe, so nothing was planned. */
export const UnknownRecipeError = createCustomError('UnknownRecipeError');

/**
 * Loads the catalog's data on a recipe. The meal plan only knows what it's given of a meal: its
 * picture and provider, its duration, and its ingredients.
 */
export async function describeRecipe(recipe: MealPlanConsumable): Promise<MealPlanConsumable> {
  const { id = '', revisionId } = recipe;
  const page =
    recipePages.find(getLabDomain(), id) ??
    (await recipePages.load(CALLER_ID, id, revisionId).catch((error: unknown) => {
      throw new UnknownRecipeError('The recipe to plan is unknown.', error);
    }));
  const { contentIdentifier, contentTitle, contentImage, provider, duration } = page;
  return {
    ...recipe,
    type: 'RECIPE',
    revisionId: contentIdentifier.revisionId || revisionId,
    displayName: contentTitle || recipe.displayName,
    imageAssetId: contentImage,
    providerName: provider?.name,
    providerIconAssetId: provider?.logoAsset,
    totalTimeInMinutes: duration?.value,
    ingredients: createListIngredientsFromCatalogIngredients(page.ingredientList),
  };
}
