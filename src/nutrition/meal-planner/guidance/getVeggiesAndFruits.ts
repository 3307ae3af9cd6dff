import type { MealComponentView } from '#nutrition/client';

/** Counts the servings of fruit and vegetables in these meals. */
export function getVeggiesAndFruits(meals: readonly MealComponentView[]) {
  const sumUp = (servings: 'fruitServings' | 'vegetableServings') =>
    meals.reduce((sum, meal) => sum + (meal.nutritionalMetadata?.[servings] ?? 0), 0);
  return { numFruits: sumUp('fruitServings'), numVeggies: sumUp('vegetableServings') };
}
