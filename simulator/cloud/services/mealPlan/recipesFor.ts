import type { Ingredient } from '../programCatalog/content/ingredients';
import { recipes, type Recipe } from '../programCatalog/content/recipes';
import { filterContents } from '../programCatalog/filters';
import type { Preferences } from './Preferences';
import type { MealType } from './store';

/**
 * Whether the ingredient is that food: "BELL_PEPPERS" are bell peppers, and "BEEF" includes beef
 * strips.
 */
const isFood = ({ name, kinds }: Ingredient, food: string) =>
  food === 'SEAFOOD'
    ? kinds.includes('fish') || kinds.includes('shellfish')
    : name.startsWith(food.toLowerCase().replaceAll('_', ' '));

const hasAny = ({ ingredients }: Recipe, foods: readonly string[]) =>
  ingredients.some(({ ingredient }) => foods.some((food) => isFood(ingredient, food)));

/**
 * Recipes for a meal that the person may eat. What they like comes first, and the others take
 * turns.
 */
export function recipesFor(mealType: MealType, preferences: Preferences, turn: number): Recipe[] {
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
  const start = turn % allowed.length;
  const inTurn = [...allowed.slice(start), ...allowed.slice(0, start)];
  return [...inTurn.filter(isLiked), ...inTurn.filter((recipe) => !isLiked(recipe))];
}
