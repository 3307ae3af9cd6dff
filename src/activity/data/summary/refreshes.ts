import { DateTime } from 'luxon';

import { createRelativeTime, type RelativeTime } from '#platform/relative-time';
import { createLogger } from '#platform/utilities';

import { ActivitySummaryDataSilo, invalidatePeriods } from './ActivitySummaryDataSilo';

const log = createLogger('ActivitySummaryDataSilo');

/** The day, the week and the month that contain the time, in the phone's zone. */
export function periodsAround(time: DateTime): RelativeTime[] {
  return (['D', 'W', 'M'] as const).map((each) => createRelativeTime(time.toLocal(), each));
}

async function refreshPeriod(relativeTime: RelativeTime, time: DateTime): Promise<void> {
  const state = await ActivitySummaryDataSilo.refresh({ relativeTime });
  if (state.type === 'Success') return;

  log.warn(
    ` ActivitySummaryDataSilo.refresh cannot be refreshed for ${time.toISO()} on ${relativeTime.granularity} granularity.`,
  );
  // Or a past period would keep its old figures for good.
  await ActivitySummaryDataSilo.invalidate({ relativeTime });
}

/** Loads the time's day, week and month again, and waits for none of them. */
export function refreshActivitySummaryDataSilo(time: DateTime): void {
  for (const relativeTime of periodsAround(time)) void refreshPeriod(relativeTime, time);
}

/** Today, this week and this month are loaded again when a page wants them. */
export async function invalidateActivityDataForNow(): Promise<void> {
  await invalidatePeriods(periodsAround(DateTime.now()));
}

export const invalidateActivitySummaryPresent = invalidateActivityDataForNow;
