import { IngredientUnit } from '#nutrition/client';

export interface ListIngredient {
  name: string;
  quantity: number;
  /** A unit key. "COUNT" is a number of pieces, "TO_TASTE" no amount at all. */
  unit: string;
}

/** One piece of something. */
export const createDefaultListIngredient = (name: string): ListIngredient => ({
  name,
  quantity: 1,
  unit: IngredientUnit.COUNT,
});
