import { createMetrics, createRequestMetricUtils, DECORATED_METRICS } from '#platform/metrics';

const schema = {
  serviceName: 'NutritionNetworkModule',
  metrics: {
    getMealPlanSummary: DECORATED_METRICS,
    generateMealPlan: DECORATED_METRICS,
    logMealAdherence: DECORATED_METRICS,
    addConsumableToPlan: DECORATED_METRICS,
    deleteConsumableFromPlan: DECORATED_METRICS,
    loadPage: DECORATED_METRICS,
  },
};

export const nutritionNetworkClientMetricsRecorder = createMetrics(schema);
const { recordHttpCodeResponse, recordRequestMetric } = createRequestMetricUtils(schema);

/** The kind of a status. A redirection has none: only its code is counted. */
function kindOf(status: number): string | undefined {
  if (status >= 500) return 'ServiceError';
  if (status >= 400) return 'BadRequest';
  return status < 300 ? 'Success' : undefined;
}

export function recordClientResponseMetric(methodName: string, status: number): void {
  recordHttpCodeResponse(methodName, status);
  const kind = kindOf(status);
  if (kind) recordRequestMetric(methodName, kind);
}
