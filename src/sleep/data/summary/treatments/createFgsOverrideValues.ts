import { getFeatureTreatments } from '#platform/configuration';
import { relativeTimeContainsNow, type RelativeTime } from '#platform/relative-time';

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
  const { treatmentData } = await getFeatureTreatments({ features });

  const overrides: SleepFgsOverrideValues = {};
  for (const [figure, name] of FEATURE_NAMES) {
    const treatment = treatmentData[name];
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
