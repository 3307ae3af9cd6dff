export interface ListIngredient {
  name: string;
  quantity: number;
  /** A unit key. "COUNT" is a number of pieces, "TO_TASTE" no amount at all. */
  unit: string;
}
