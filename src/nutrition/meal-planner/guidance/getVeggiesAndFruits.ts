import type { MealComponentView } from '#nutrition/client';

/** Not built yet: the servings in these meals. */
export const getVeggiesAndFruits = (_meals: readonly MealComponentView[]) => ({
  numFruits: 0,
  numVeggies: 0,
});
