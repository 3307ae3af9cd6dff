import { getFeatureTreatments } from '#platform/configuration';
import { relativeTimeContainsNow, type RelativeTime } from '#platform/relative-time';
import { FetchConsts, timeout } from '#platform/utilities';

import type { SwitchedFigure } from '../schema/queries';

/** What a treatment says of a figure. It overrides the service's own switch. */
export type SleepFgsOverrideValues = Partial<Record<SwitchedFigure, 'Available' | 'Unavailable'>>;

const FEATURE_NAMES: readonly (readonly [SwitchedFigure, string])[] = [
  ['deepSleepDuration', 'SleepStages'],
  ['deepSleepPercentage', 'SleepStages'],
  ['lightSleepDuration', 'SleepStages'],
  ['lightSleepPercentage', 'SleepStages'],
  ['remSleepDuration', 'SleepStages'],
  ['remSleepPercentage', 'SleepStages'],
  ['unknownSleepDuration', 'SleepStages'],
  ['sleepScore', 'SleepScore'],
  ['sleepOnsetLatency', 'SleepTimeToFallAsleep'],
];

async function createFgsOverrideValues(): Promise<SleepFgsOverrideValues> {
  const features = FEATURE_NAMES.map(([, name]) => ({ name }));
  // Without treatments, the service's own switches count: a night can't wait for the gates.
  const asked = getFeatureTreatments({ features });
  const answer = await timeout(asked, FetchConsts.DEFAULT_TIMEOUT).catch(() => undefined);

  const overrides: SleepFgsOverrideValues = {};
  for (const [figure, name] of FEATURE_NAMES) {
    const treatment = answer?.treatmentData[name];
    if (treatment) overrides[figure] = treatment === 'C' ? 'Unavailable' : 'Available';
  }
  return overrides;
}

/** Past periods keep what the service said of them. */
export async function findFgsOverrideValues(
  summary: object | null,
  period: RelativeTime,
): Promise<SleepFgsOverrideValues | null> {
  return summary && !relativeTimeContainsNow(period) ? null : createFgsOverrideValues();
}
