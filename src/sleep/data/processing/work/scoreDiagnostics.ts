// How a night that the phone had already shown has changed, and how long a new one has taken.

import {
  createDiagnosticChannel,
  listMetricValues,
  type DiagnosticChannel,
  type SyncMetrics,
} from '#connectivity/sync';
import { createMetrics } from '#platform/metrics';

import type { SleepStatusSummaryResult } from '../messages';

const CHANGED = ['SuccessRate'] as const;
const TOOK = ['ExecutionTime'] as const;

/**
 * The keys are the only names that can be counted, as MetricName is derived from them. The endings
 * from describeChange must each have a key here, or the template texts below no longer type-check.
 */
const SleepScoreMetrics = {
  CachedSleepStatusSummaryUpdatedToNull: CHANGED,
  CachedScoreUpdatedNoChange: CHANGED,
  CachedScoreUpdatedIncrease: CHANGED,
  CachedScoreUpdatedDecrease: CHANGED,
  CachedScoreUpdatedToNull: CHANGED,
  CachedTimeAsleepUpdatedNoChange: CHANGED,
  CachedTimeAsleepUpdatedIncrease: CHANGED,
  CachedTimeAsleepUpdatedDecrease: CHANGED,
  CachedTimeAsleepUpdatedToNull: CHANGED,
  NonSimplifiedSleepSummaryAvailability: ['Count'],
  SleepSummarySuccessLatency: TOOK,
  SleepSummaryErrorLatency: TOOK,
  SleepSummaryOverallLatency: TOOK,
} as const;

type MetricName = keyof typeof SleepScoreMetrics;

const { recordCounter } = createMetrics({
  serviceName: 'SleepSheepManager',
  metrics: SleepScoreMetrics,
});

export const scoreDiagnosticChannel = createDiagnosticChannel({
  onMetrics({ counters, timers }) {
    // Counters and timers are merged by name before they are listed, so a timer would replace a
    // counter of the same name. The names sent below don't overlap.
    for (const { method, metric, value } of listMetricValues({ ...counters, ...timers })) {
      recordCounter(method, metric, value);
    }
  },
});

const send = (channel: DiagnosticChannel, metrics: SyncMetrics) =>
  channel({ type: 'MetricDiagnostic', metrics });

function describeChange(before: number, after: number | null) {
  // Zero is treated like null: 80 to 0 gives 'ToNull', while 80 to 76 gives 'Decrease'.
  if (!after) return 'ToNull';
  if (after === before) return 'NoChange';
  return after > before ? 'Increase' : 'Decrease';
}

const hasStages = (status: SleepStatusSummaryResult) =>
  status.type === 'HasSleepSummary' && !status.isSimplified;

/** Counts nothing for a night that the phone didn't have. */
export function recordCachedSleepStatusSummaryResultsChange(
  channel: DiagnosticChannel,
  before: SleepStatusSummaryResult,
  after: SleepStatusSummaryResult,
): void {
  // Each call sends an event of its own, so one change of a night can send two.
  const count = (name: MetricName) => send(channel, { counters: { [name]: { SuccessRate: 1 } } });

  if (before.type === 'NoSleepSummary') return;
  // A simplified night counts as a lost summary as well, not just a missing one. This comes before
  // the next return so that a simplified night that vanishes is still counted.
  if (!hasStages(after)) count('CachedSleepStatusSummaryUpdatedToNull');
  if (before.isSimplified) return;

  const { sleepScoreFeature: score, timeAsleep } = before;
  if (score.featureStatus === 'Available') {
    // Only a night with stages has the field, hence the check with `in`. Without it the value
    // becomes null, and a former score of 80 counts as 'ToNull'.
    const feature = 'sleepScoreFeature' in after ? after.sleepScoreFeature : undefined;
    const value = feature?.featureStatus === 'Available' ? feature.value : null;
    // A former score of null or 0 counts nothing, and the time asleep isn't compared in its place.
    if (score.value) count(`CachedScoreUpdated${describeChange(score.value, value)}`);
  } else if (timeAsleep) {
    // A simplified night has a time asleep too, so 300 without a score followed by a simplified
    // 400 counts both the lost summary and 'Increase'.
    const value = after.type === 'HasSleepSummary' ? after.timeAsleep : null;
    count(`CachedTimeAsleepUpdated${describeChange(timeAsleep, value)}`);
  }
}

export function recordAvailabilityMetrics(
  channel: DiagnosticChannel,
  status: SleepStatusSummaryResult,
  ExecutionTime: number,
): void {
  const isAvailable = hasStages(status);
  const outcome = isAvailable ? 'SleepSummarySuccessLatency' : 'SleepSummaryErrorLatency';
  // Availability is sent as 0 or 1, so failures are reported too. The same duration goes out
  // twice, under its outcome and under the overall latency.
  send(channel, {
    counters: { NonSimplifiedSleepSummaryAvailability: { Count: Number(isAvailable) } },
    timers: { [outcome]: { ExecutionTime }, SleepSummaryOverallLatency: { ExecutionTime } },
  });
}
