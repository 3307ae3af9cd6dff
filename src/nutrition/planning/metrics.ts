import { createMetrics } from '#platform/metrics';

const TIMED = ['ExecutionTime', 'Latency'] as const;

/** Measures how long it takes to add a recipe to the menu, for one meal and for several at once. */
export const nutritionDomainMetricsRecorder = createMetrics({
  serviceName: 'NutritionNetworkModule',
  metrics: {
    NutritionAddToMealPlanIndividual: TIMED,
    NutritionAddToMealPlanBulk: TIMED,
  },
});
