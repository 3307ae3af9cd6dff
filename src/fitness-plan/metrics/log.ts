import { createMetrics } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

export const PfpDadeLog = createLogger('PfpPlatformDade');

export const fitRecMetricsDade = createMetrics({ serviceName: 'RivuzeAppFitRecDade' });
