import { createMetrics } from '#platform/metrics';

const TIMED = ['ExecutionTime', 'Latency'] as const;

/** How long it takes to put a recipe on the menu: for one meal, and for several at once. */
export const nutritionDomainMetricsRecorder = createMetrics({
  serviceName: 'NutritionNetworkModule',
  metrics: {
    NutritionAddToMealPlanIndividual: TIMED,
    NutritionAddToMealPlanBulk: TIMED,
  },
});
