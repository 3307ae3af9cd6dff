import { createMetrics } from '#platform/metrics';
import { decorateAsyncNoLatencyOnBackground } from '#programs/base';

export const DataManagementMetrics = createMetrics({ serviceName: 'RiDezDataManagement' });

/** Whether it succeeds counts in the background too: much is stored and loaded there. */
export const measureData = (method: string) =>
  decorateAsyncNoLatencyOnBackground(DataManagementMetrics, method);
