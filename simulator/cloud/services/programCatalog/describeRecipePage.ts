import type {
  CatalogIngredient,
  Nutrient,
  NutritionFactsItem,
  RecipeDetailPage,
} from '#programs/base';

import type { Ingredient } from './content/ingredients';
import { SERVINGS, type Recipe } from './content/recipes';
import { describeContent, startWith } from './describeContent';

const grams = (displayName: string, quantity: number, ofDay?: number): Nutrient => ({
  displayName,
  quantity: Math.round(quantity),
  unit: 'g',
  ...(ofDay && { dailyValue: Math.round((100 * quantity) / ofDay) }),
});

const UNITS: Readonly<Record<Ingredient['measure'], string>> = {
  COUNT: '',
  GRAM: 'g',
  MILLILITER: 'ml',
  TABLESPOON: 'tbsp',
  TEASPOON: 'tsp',
};

function describeIngredient({ amount, ingredient }: Recipe['ingredients'][number]) {
  const { name, measure } = ingredient;
  return {
    ingredient: name,
    ingredientQuantity: String(amount),
    ingredientMeasurement: measure,
    ingredientText: [amount, UNITS[measure], name].filter(Boolean).join(' '),
  } satisfies CatalogIngredient;
}

function nutritionFactsOf({ calories, protein, fat, carbohydrates, fiber }: Recipe['figures']) {
  const header = (displayType: 'ServingsHeader' | 'CaloriesHeader', label: string, value: number) =>
    ({ component: 'NutritionHeader', displayType, label, value: String(value) }) as const;
  return [
    { component: 'NutritionTitle', text: 'Nutrition facts' },
    header('ServingsHeader', 'Servings', SERVINGS),
    header('CaloriesHeader', 'Calories', Math.round(calories)),
    {
      component: 'NutrientsList',
      displayType: 'NutrientsTier1',
      nutrients: [grams('Total fat', fat, 78), grams('Total carbohydrate', carbohydrates, 275)],
    },
    {
      component: 'NutrientsList',
      displayType: 'NutrientsTier2',
      nutrients: [grams('Dietary fiber', fiber, 28)],
    },
    {
      component: 'NutrientsList',
      displayType: 'NutrientsTier1',
      nutrients: [grams('Protein', protein, 50)],
    },
  ] satisfies NutritionFactsItem[];
}

export function describeRecipePage(recipe: Recipe, personId: string): RecipeDetailPage {
  const { figures, ingredients } = recipe;
  const categories = [...new Set(ingredients.map(({ ingredient }) => ingredient.category))];
  const ingredientCategories = categories.map((title) => ({
    title,
    ingredientItems: ingredients
      .filter(({ ingredient }) => ingredient.category === title)
      .map(describeIngredient),
  }));
  return {
    ...describeContent(recipe, personId),
    customerTriggeredAction: startWith('Mark as done'),
    servings: SERVINGS,
    macronutrientList: [
      { displayName: 'Calories', quantity: Math.round(figures.calories), unit: 'cal' },
      grams('Protein', figures.protein),
      grams('Fat', figures.fat),
      grams('Carbs', figures.carbohydrates),
    ],
    ingredientSection: { title: 'Ingredients', ingredientCategories },
    instructionSection: { title: 'Instructions', instructions: recipe.steps },
    sectionList: [
      { component: 'NutritionFacts', content: { elements: nutritionFactsOf(figures) } },
    ],
    ingredientList: { ingredientCategories },
  };
}
