import { DateTime } from 'luxon';

import { periodsAround } from '#biometrics/summaries';
import type { UISyncEvent } from '#core/manifest';

import { sleepSummaries } from '../summary';

/** Not built yet: it loads today and this week, and doesn't wait until the night is worked out. */
export async function updateSleepAfterSync(event: UISyncEvent): Promise<void> {
  await sleepSummaries.updateAfterSync(event);
}

/** Today, this week and this month are loaded again when a page wants them. */
export const invalidateSleepSummaryPresent = () =>
  sleepSummaries.invalidate(periodsAround(DateTime.now()));
