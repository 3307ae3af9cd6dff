import { recipes, SERVINGS, type Recipe } from '../programCatalog/content/recipes';
import { mealsOf, type Consumable, type Meal } from './store';

/** Meal types in the order of a day. */
export const MEAL_TYPES = ['BREAKFAST', 'LUNCH', 'DINNER', 'SNACK'] as const;

const GRAMS_OF_SERVING = 80;

export const findRecipe = (id: string) => recipes.find(({ contentId }) => contentId === id);

/** A recipe with the fields of its page in the catalog, which has none of its diets. */
export function describeConsumable(recipe: Recipe): Consumable {
  const { contentId, revisionId, title, image, provider, duration, ingredients } = recipe;
  return {
    id: contentId,
    revisionId,
    type: 'RECIPE',
    displayName: title,
    imageAssetId: image,
    providerName: provider.name,
    providerIconAssetId: provider.logoAsset,
    totalTimeInMinutes: duration.value,
    ingredients: ingredients.map(({ amount, ingredient }) => ({
      name: ingredient.name,
      quantity: amount,
      unit: ingredient.measure,
    })),
  };
}

function servingsOf({ ingredients }: Recipe, category: string): number {
  const grams = ingredients
    .filter(({ ingredient }) => ingredient.category === category)
    .reduce((sum, { amount, ingredient }) => sum + amount * ingredient.grams, 0);
  return Math.round(grams / SERVINGS / GRAMS_OF_SERVING);
}

interface Eaten {
  recipe: Recipe;
  servingCount: number;
}

function sumUp(eaten: readonly Eaten[]) {
  const sumOf = (measure: (recipe: Recipe) => number) =>
    eaten.reduce((sum, { recipe, servingCount }) => sum + servingCount * measure(recipe), 0);
  const carbs = 4 * sumOf(({ figures }) => figures.carbohydrates);
  const protein = 4 * sumOf(({ figures }) => figures.protein);
  const fat = 9 * sumOf(({ figures }) => figures.fat);
  const energy = carbs + protein + fat;
  return {
    calories: Math.round(sumOf(({ figures }) => figures.calories)),
    macronutrientRatio: {
      carbRatio: carbs / energy,
      proteinRatio: protein / energy,
      fatRatio: fat / energy,
    },
    vegetableServings: sumOf((recipe) => servingsOf(recipe, 'Vegetables')),
    fruitServings: sumOf((recipe) => servingsOf(recipe, 'Fruit')),
  };
}

/** The eating styles and restrictions that the recipe suits. */
const tagsOf = ({ traits }: Recipe) => [
  ...(traits.EATING_STYLE ?? []),
  ...(traits.ALLERGENS ?? []),
];

const describeMeal = (meal: Meal, recipe: Recipe) => ({
  mealComponentId: meal.id,
  canonicalDate: meal.day,
  mealType: meal.mealType,
  consumable: { ...meal.consumable, tags: tagsOf(recipe) },
  servingCount: meal.servingCount,
  chosenBy: meal.chosenBy,
  nutritionalMetadata: sumUp([{ recipe, servingCount: meal.servingCount }]),
  ...(meal.adherence && { adherenceMetadata: meal.adherence }),
});

/** The planned meals from the first day to the last, including both. */
export function describeMeals(personId: string, startDay: string, endDay: string) {
  const planned = mealsOf(personId)
    .filter(({ day }) => day >= startDay && day <= endDay)
    .toSorted(
      (a, b) =>
        a.day.localeCompare(b.day) ||
        MEAL_TYPES.indexOf(a.mealType) - MEAL_TYPES.indexOf(b.mealType),
    )
    .flatMap((meal) => {
      const recipe = findRecipe(meal.consumable.id);
      return recipe ? { meal, recipe, servingCount: meal.servingCount } : [];
    });
  if (planned.length === 0) return { mealPlanSummaries: [] };

  return {
    mealPlanSummaries: [
      {
        customTimeRange: { period: 'CUSTOM', startDayString: startDay, endDayString: endDay },
        nutritionalMetadata: sumUp(planned),
        mealComponentViews: planned.map(({ meal, recipe }) => describeMeal(meal, recipe)),
      },
    ],
  };
}
