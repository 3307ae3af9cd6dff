import type { Ingredient } from './content/ingredients';
import { SERVINGS, type Recipe } from './content/recipes';
import { describeContent, startWith } from './describeContent';

const grams = (displayName: string, quantity: number, ofDay?: number) => ({
  displayName,
  quantity: Math.round(quantity),
  unit: 'g',
  ...(ofDay && { dailyValue: Math.round((100 * quantity) / ofDay) }),
});

const UNITS: Readonly<Record<Ingredient['measure'], string>> = {
  COUNT: '',
  CUP: 'cup',
  GRAM: 'g',
  MILLILITER: 'ml',
  SLICE: 'slices',
  TABLESPOON: 'tbsp',
  TEASPOON: 'tsp',
  TO_TASTE: '',
};

const FRACTIONS: Readonly<Partial<Record<number, string>>> = {
  0.25: '1/4',
  0.5: '1/2',
  0.75: '3/4',
};

/** Writes an amount with fractions, such as "1 1/2". */
function writeAmount(amount: number): string {
  const whole = Math.floor(amount);
  return [whole || '', FRACTIONS[amount - whole]].filter(Boolean).join(' ');
}

/** "onions" becomes "onion", and "tomatoes" "tomato". */
const toSingular = (name: string) => name.replace(/(?<=o)es$|s$/, '');

function describeIngredient({ amount, ingredient }: Recipe['ingredients'][number]) {
  const { name, measure } = ingredient;
  const known = { ingredient: name, ingredientMeasurement: measure };
  if (measure === 'TO_TASTE') return { ...known, ingredientText: `${name}, to taste` };
  const shown = measure === 'COUNT' && amount === 1 ? toSingular(name) : name;
  return {
    ...known,
    ingredientQuantity: writeAmount(amount),
    ingredientText: [writeAmount(amount), UNITS[measure], shown].filter(Boolean).join(' '),
  };
}

function nutritionFactsOf({ calories, protein, fat, carbohydrates, fiber }: Recipe['figures']) {
  const header = (displayType: 'ServingsHeader' | 'CaloriesHeader', label: string, value: number) =>
    ({ component: 'NutritionHeader', displayType, label, value: String(value) }) as const;
  return [
    { component: 'NutritionTitle', text: 'Nutrition facts' },
    header('ServingsHeader', 'Servings', SERVINGS),
    header('CaloriesHeader', 'Calories per serving', Math.round(calories)),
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
  ];
}

export function describeRecipePage(recipe: Recipe, personId: string) {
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
