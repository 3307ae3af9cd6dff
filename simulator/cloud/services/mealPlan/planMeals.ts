import { DateTime } from 'luxon';

import type { FavoriteIngredient, FoodToAvoid, MealType } from '#nutrition/base';
import type { GenerateMealPlanRequest, NutritionEatingPreferences } from '#nutrition/client';

import type { Ingredient } from '../programCatalog/content/ingredients';
import { recipes, type Recipe } from '../programCatalog/content/recipes';
import { filterContents } from '../programCatalog/filters';
import { addMeal, mealsOf, removeMeals } from './store';

/** "BELL_PEPPERS" are bell peppers, and "BEEF" also beef strips. */
const isFood = ({ name, kinds }: Ingredient, food: FavoriteIngredient | FoodToAvoid) =>
  food === 'SEAFOOD'
    ? kinds.includes('fish') || kinds.includes('shellfish')
    : name.startsWith(food.toLowerCase().replaceAll('_', ' '));

const hasAny = ({ ingredients }: Recipe, foods: readonly (FavoriteIngredient | FoodToAvoid)[]) =>
  ingredients.some(({ ingredient }) => foods.some((food) => isFood(ingredient, food)));

const dayAfter = (day: string) => DateTime.fromISO(day).plus({ days: 1 }).toISODate() ?? '';

/** What the person may eat then. What they like comes first. */
function recipesFor(mealType: MealType, preferences: NutritionEatingPreferences): Recipe[] {
  const {
    EatingStyle = 'CLASSIC',
    DietaryConsiderations = [],
    DislikedIngredients = [],
    FavoriteIngredients = [],
    PreferredCuisines = [],
  } = preferences;
  const allowed = filterContents(recipes, [
    { type: 'MEAL_TYPE', value: mealType },
    { type: 'EATING_STYLE', value: EatingStyle },
    ...DietaryConsiderations.filter((value) => value !== 'NONE').map((value) => ({
      type: 'ALLERGENS',
      value,
    })),
  ]).filter((recipe) => !hasAny(recipe, DislikedIngredients));

  const isLiked = (recipe: Recipe) =>
    hasAny(recipe, FavoriteIngredients) ||
    Boolean(recipe.traits.CUISINE?.some((cuisine) => PreferredCuisines.includes(cuisine)));
  return [...allowed.filter(isLiked), ...allowed.filter((recipe) => !isLiked(recipe))];
}

/** The one that these days have had least, and then the first of those after `start`. */
function choose(fitting: readonly Recipe[], planned: readonly string[], start: number) {
  const timesOf = ({ contentId }: Recipe) => planned.filter((id) => id === contentId).length;
  const fewest = Math.min(...fitting.map(timesOf));
  const left = fitting.filter((recipe) => timesOf(recipe) === fewest);
  return left[start % left.length];
}

/** Replaces what the service chose for these days before. Beside a meal that stays it plans none. */
export function planMeals(
  personId: string,
  { startDay, endDay, today, preferences }: Omit<GenerateMealPlanRequest, 'requestId'>,
): void {
  const first = startDay > today ? startDay : today;
  const mealsThen = () => mealsOf(personId).filter(({ day }) => day >= startDay && day <= endDay);
  removeMeals(
    mealsThen()
      .filter((meal) => meal.day >= first && meal.chosenBy === 'service')
      .filter(({ adherence }) => !adherence?.markedAsEaten)
      .map(({ id }) => id),
  );

  // Each week begins with others.
  const { weekNumber } = DateTime.fromISO(first);
  const fitting = (preferences.MealTypes ?? []).map(
    (mealType) => [mealType, recipesFor(mealType, preferences)] as const,
  );
  for (let day = first; day <= endDay; day = dayAfter(day)) {
    for (const [mealType, some] of fitting) {
      const planned = mealsThen();
      if (planned.some((meal) => meal.day === day && meal.mealType === mealType)) continue;
      const ids = planned.map(({ contentId }) => contentId);
      const recipe = choose(some, ids, weekNumber);
      if (!recipe) continue;
      const { contentId } = recipe;
      addMeal({ personId, day, mealType, servingCount: 1, contentId, chosenBy: 'service' });
    }
  }
}
