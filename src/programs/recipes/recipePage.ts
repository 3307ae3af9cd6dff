import { createMetrics } from '#platform/metrics';

export const RECIPE_DETAIL_PAGE_NAME = 'RecipeDetailPage';

/** The page's name in requests. */
export const CALLER_ID = 'detailPageRecipe';

export const RecipeMetrics = createMetrics({
  serviceName: RECIPE_DETAIL_PAGE_NAME,
  metrics: {
    MacronutrientCountExceedsLimit: ['Count'],
    MacronutrientsMissingFromSummary: ['Count'],
  },
});
