import { createMetrics } from '#platform/metrics';
import { decorateAsyncNoLatencyOnBackground } from '#programs/base';

export const DataManagementMetrics = createMetrics({ serviceName: 'RiDezDataManagement' });

/**
 * Measures a method. Its success also counts in the background, where much is stored and loaded.
 */
export const measureData = (method: string) =>
  decorateAsyncNoLatencyOnBackground(DataManagementMetrics, method);
