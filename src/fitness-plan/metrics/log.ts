import { createPlanMetrics } from '#fitness-plan/base';
import { createLogger } from '#platform/utilities';

export const PfpDadeLog = createLogger('PfpPlatformDade');

export const fitRecMetricsDade = createPlanMetrics('RivuzeAppFitRecDade');
