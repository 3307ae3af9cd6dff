import type { ListIngredient } from './ListIngredient';

// Not built yet.

/** In the largest unit that suits the amount. */
export function convertItemUpToLargestUnit(ingredient: ListIngredient): ListIngredient {
  return ingredient;
}
