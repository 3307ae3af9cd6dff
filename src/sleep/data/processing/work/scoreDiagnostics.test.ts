/*
 * Feeds pairs of statuses, the one already shown and the one that replaces it, to
 * recordCachedSleepStatusSummaryResultsChange and compares the names of the counters that come
 * out. The channel is a plain function that gathers those names, so the sending code runs but
 * recordCounter doesn't.
 */
import { expect, test } from 'vitest';

import type { SleepStatusSummaryResult } from '../messages';
import { recordCachedSleepStatusSummaryResultsChange } from './scoreDiagnostics';

const NONE: SleepStatusSummaryResult = { type: 'NoSleepSummary' };
const SIMPLE: SleepStatusSummaryResult = {
  type: 'HasSleepSummary',
  isSimplified: true,
  timeAsleep: 400,
};
/**
 * A null score is still 'Available' here. That differs from `unscored`, whose status makes the
 * code compare the time asleep instead.
 */
const night = (score: number | null, timeAsleep = 400): SleepStatusSummaryResult => ({
  type: 'HasSleepSummary',
  isSimplified: false,
  timeAsleep,
  sleepScoreFeature: { featureStatus: 'Available', value: score },
});
const unscored = (timeAsleep: number | null): SleepStatusSummaryResult => ({
  type: 'HasSleepSummary',
  isSimplified: false,
  timeAsleep,
  sleepScoreFeature: { featureStatus: 'Unavailable' },
});

test.each([
  [NONE, night(80), []],
  [night(80), night(76), ['CachedScoreUpdatedDecrease']],
  [night(80), night(80), ['CachedScoreUpdatedNoChange']],
  [night(80), night(null), ['CachedScoreUpdatedToNull']],
  [night(80), SIMPLE, ['CachedSleepStatusSummaryUpdatedToNull', 'CachedScoreUpdatedToNull']],
  [night(null), night(80), []],
  [SIMPLE, NONE, ['CachedSleepStatusSummaryUpdatedToNull']],
  [unscored(300), unscored(400), ['CachedTimeAsleepUpdatedIncrease']],
  [unscored(300), NONE, ['CachedSleepStatusSummaryUpdatedToNull', 'CachedTimeAsleepUpdatedToNull']],
])('from %j to %j counts %j', (before, after, counted) => {
  const names: string[] = [];
  recordCachedSleepStatusSummaryResultsChange(
    (event) => 'metrics' in event && names.push(...Object.keys(event.metrics.counters ?? {})),
    before,
    after,
  );
  // The order counts too: a lost summary is reported ahead of the score or the time that went with
  // it.
  expect(names).toEqual(counted);
});
