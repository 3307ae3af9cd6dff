import { forgetDailySleepSummaryTimestamp } from '#biometrics/data';

import { forgetProcessing } from '../data/processing';
import { sleepSummaries } from '../data/summary';

/** Part of a sign-out and a deletion: nothing may pass to the next person on this phone. */
export async function forgetSleep(): Promise<void> {
  await Promise.all([
    sleepSummaries.forget(),
    forgetProcessing(),
    forgetDailySleepSummaryTimestamp(),
  ]);
}
