/*
 * Gives the upload one shared logger and one metrics client, and passes on what a workflow has
 * collected: messages as warnings, totals as counters and times as durations, both under
 * `mutationGeneration`.
 */
import { createMetrics } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

import type { WorkflowMetrics } from '../workflow/Workflow';

export const log = createLogger('BandDataUpload');

export const metrics = createMetrics({ serviceName: 'BandDataUpload' });

export function reportWorkflow({ totalMessages, totalMetrics, totalTimes }: WorkflowMetrics): void {
  for (const message of totalMessages) log.warn(message);
  for (const [name, value] of Object.entries(totalMetrics)) {
    metrics.recordCounter('mutationGeneration', name, value);
  }
  for (const [name, value] of Object.entries(totalTimes)) {
    metrics.recordDuration('mutationGeneration', name, value);
  }
}
