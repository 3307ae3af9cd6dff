import { forgetDailySleepSummaryTimestamp } from '#biometrics/data';
import { RivuzePersistentStorage } from '#platform/utilities';

import { forgetProcessing } from '../data/processing';
import { sleepSummaries } from '../data/summary';
import { DISMISSED_KEY } from '../landing/parts/education/dismissedKey';

/** For a sign-out and a deletion: none of it may pass to the next person on this phone. */
export async function forgetSleep(): Promise<void> {
  await Promise.all([
    sleepSummaries.forget(),
    forgetProcessing(),
    forgetDailySleepSummaryTimestamp(),
    RivuzePersistentStorage.removeItem(DISMISSED_KEY),
  ]);
}
