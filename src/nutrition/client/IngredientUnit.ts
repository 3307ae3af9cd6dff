/** The keys of units, in recipes, meal plans and on the shopping list. */
export const IngredientUnit = {
  /** The unit of ingredients that are counted in pieces. */
  COUNT: 'COUNT',
  /** The unit of ingredients without an amount. */
  TO_TASTE: 'TO_TASTE',

  PINCH: 'PINCH',
  MILLILITER: 'MILLILITER',
  TEASPOON: 'TEASPOON',
  TABLESPOON: 'TABLESPOON',
  FLUID_OUNCE: 'FLUID_OUNCE',
  CUP: 'CUP',
  PINT: 'PINT',
  QUART: 'QUART',
  LITER: 'LITER',
  GALLON: 'GALLON',

  GRAM: 'GRAM',
  OUNCE: 'OUNCE',
  POUND: 'POUND',
  KILOGRAM: 'KILOGRAM',

  CLOVE: 'CLOVE',
  SLICE: 'SLICE',
  BUNCH: 'BUNCH',
  CAN: 'CAN',
  PACKAGE: 'PACKAGE',
} as const;
export type IngredientUnit = (typeof IngredientUnit)[keyof typeof IngredientUnit];
