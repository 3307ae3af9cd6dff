/*
 * Creates nutrition's recorder for durations and its tracker for page views, once when the module
 * loads, so that all importers share them. Every entry of the recorder has the same pair of
 * measurements.
 */
import { createAnalyticsTracker } from '#platform/analytics';
import { createMetrics } from '#platform/metrics';

/**
 * Without `as const` this would be a `string[]`, and the type of each entry would no longer tell
 * which two measurements it has.
 */
const TIMED = ['ExecutionTime', 'Latency'] as const;

/** Records how long pages and their actions take, including those of the shopping list. */
export const nutritionDomainMetricsRecorder = createMetrics({
  serviceName: 'NutritionNetworkModule',
  metrics: {
    NutritionMealPlannerPageLoad: TIMED,
    NutritionMealPlannerFTUEPageLoad: TIMED,
    NutritionGroceryListPageLoad: TIMED,
    NutritionBrowsePageLoad: TIMED,
    NutritionEditPageDeleteMealComponent: TIMED,
    NutritionDomainFeedCarouselZPXIntegration: TIMED,
    NutritionDomainFeedCarouselConstructCarouselCustomMetadata: TIMED,
    NutritionDomainFeedCarouselGetWidgetsFromZPC: TIMED,
    NutritionDomainFeedCarouselFilterByFeedCarousel: TIMED,
    NutritionDomainFeedCarouselComponent: TIMED,
    NutritionAddRecipeToShoppingListOverflow: TIMED,
    NutritionAddAllRecipesToShoppingList: TIMED,
    NutritionMealPlannerAdherenceClicked: TIMED,
    NutritionGroceryListDeleteAll: TIMED,
    NutritionMealPlannerDeleteMealComponent: TIMED,
  },
});

/** Reports each time a page is shown: `nutritionTrackAnalytics('QuickAddPage')(QuickAddPage)`. */
export const nutritionTrackAnalytics = createAnalyticsTracker();
