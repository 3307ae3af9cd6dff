/*
 * Turns the cached summary of today's night into the short status that the metrics compare before
 * and after processing. Today is taken from the clock at each call, and a cached day without
 * response data counts as having no summary.
 */
import { DateTime } from 'luxon';

import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { createRelativeTimeDay } from '#platform/relative-time';

import { SleepSummaryDataSilo } from '../../summary';
import type { SleepStatusSummaryResult } from '../messages';

/** Gives what is known of today's night. It loads nothing. */
export function readCachedSleepStatusSummary(): SleepStatusSummaryResult {
  const relativeTime = createRelativeTimeDay(DateTime.now());
  const summary = SleepSummaryDataSilo.getCachedData({ relativeTime });
  if (summary?.type !== 'D' || !summary.data.hasSummaryResponseData) {
    return { type: 'NoSleepSummary' };
  }

  const { SleepDuration, SleepScore } = summary.data.biometrics;
  const duration = interimExtractFeatureAttributeValueOrNull(SleepDuration);
  const timeAsleep = duration?.value?.value ?? null;
  // A simplified night's status has no score field at all, so readers have to check `isSimplified`
  // first.
  if (summary.data.isSimplifiedSleep) {
    return { type: 'HasSleepSummary', isSimplified: true, timeAsleep };
  }

  const score = interimExtractFeatureAttributeValueOrNull(SleepScore);
  // An unavailable score and a missing number are kept apart: the second is available with a value
  // of null, while a score of 0 stays 0.
  const sleepScoreFeature =
    SleepScore.featureStatus === 'Unavailable'
      ? ({ featureStatus: 'Unavailable' } as const)
      : ({ featureStatus: 'Available', value: score?.value?.value ?? null } as const);
  return { type: 'HasSleepSummary', isSimplified: false, timeAsleep, sleepScoreFeature };
}
