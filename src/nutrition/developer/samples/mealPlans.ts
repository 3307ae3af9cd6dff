import type {
  AdherenceMetadata,
  MealComponentView,
  MealPlanConsumable,
  MealPlanSummaryResponse,
  NutritionalMetadata,
} from '#nutrition/client';

// Sample plans for the gallery of components, which were never planned for anybody.

export const notEaten: AdherenceMetadata = { markedAsEaten: false, servingsConsumed: 0 };
const eaten: AdherenceMetadata = { markedAsEaten: true, servingsConsumed: 4 };

const nutritionalMetadata: NutritionalMetadata = {
  calories: 1000,
  macronutrientRatio: { carbRatio: 0.4, proteinRatio: 0.2, fatRatio: 0.4 },
  vegetableServings: 3,
  fruitServings: 5,
};

export const sampleRecipe: MealPlanConsumable = {
  id: '5f0c1d52-7a58-4a0e-9d0b-3a3f6f0f9b11',
  revisionId: '8f4d7f0e-26a5-4c1c-b0a4-5f6e2f1c7d20',
  type: 'RECIPE',
  displayName: 'Lentil soup with lemon',
  providerName: 'Sample kitchen',
  totalTimeInMinutes: 30,
  ingredients: [
    { name: 'red lentils', quantity: 1, unit: 'CUP' },
    { name: 'lemons', quantity: 2, unit: 'COUNT' },
  ],
  tags: [],
};

export const sampleMeals: readonly MealComponentView[] = [
  {
    mealComponentId: '0b6f4a3e-0d8a-4f44-8a53-64f1f9a1c001',
    canonicalDate: '2021-12-31',
    mealType: 'BREAKFAST',
    consumable: sampleRecipe,
    servingCount: 1,
    nutritionalMetadata,
    adherenceMetadata: notEaten,
  },
  {
    mealComponentId: '0b6f4a3e-0d8a-4f44-8a53-64f1f9a1c002',
    canonicalDate: '2022-01-01',
    mealType: 'DINNER',
    consumable: sampleRecipe,
    servingCount: 4,
    nutritionalMetadata,
    adherenceMetadata: eaten,
  },
];

export const samplePlan: MealPlanSummaryResponse = {
  mealPlanSummaries: [
    {
      customTimeRange: { period: 'DAY', startDayString: '2021-12-31', endDayString: '2022-01-01' },
      nutritionalMetadata,
      mealComponentViews: sampleMeals,
    },
  ],
};
