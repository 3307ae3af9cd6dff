import type { ListIngredient } from './ListIngredient';

// Not built yet.

export function ingredientsCanConsolidate(_a: ListIngredient, _b: ListIngredient): boolean {
  return false;
}

export function consolidateItems(a: ListIngredient, _b: ListIngredient): ListIngredient {
  return a;
}

export function consolidateIngredients(ingredients: readonly ListIngredient[]): ListIngredient[] {
  return [...ingredients];
}
