import { DateTime } from 'luxon';

import { periodsAround } from '#biometrics/summaries';
import {
  createRelativeTimeDay,
  printRelativeTime,
  type RelativeTime,
} from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';

import { sleepSummaries } from '../../summary';
import type { FollowedNight } from '../nights/nightsToFollow';

const log = createLogger('SleepSheepManager');

/** Each period once: a page would load it as often as it is named. */
const byName = (periods: readonly RelativeTime[]) =>
  new Map(periods.map((period) => [printRelativeTime(period), period]));

async function refresh(relativeTime: RelativeTime): Promise<boolean> {
  try {
    return (await sleepSummaries.refreshInTime(relativeTime)).type === 'Success';
  } catch (error) {
    log.error(describeError(error));
    return false;
  }
}

/** Loads the periods again, for 30 seconds at most. Gives those that have come. */
export async function refreshPeriods(periods: readonly RelativeTime[]): Promise<RelativeTime[]> {
  const distinct = Array.from(byName(periods).values());
  const outcomes = await Promise.all(distinct.map(refresh));
  return distinct.filter((_, index) => outcomes[index]);
}

/** Marks all periods but the exceptions as stale: a page that wants one loads it again. */
export function invalidatePeriods(
  periods: readonly RelativeTime[],
  except: readonly RelativeTime[] = [],
): Promise<void> {
  const stale = byName(periods);
  for (const name of byName(except).keys()) stale.delete(name);
  return sleepSummaries.invalidate(Array.from(stale.values()));
}

export const dayOf = ({ day }: FollowedNight): RelativeTime =>
  createRelativeTimeDay(DateTime.fromISO(day));

/**
 * The days, weeks and months of the nights. Pages may have read them half worked out, and past
 * periods never expire.
 */
export const periodsOf = (nights: readonly FollowedNight[]): RelativeTime[] =>
  nights.flatMap(({ day }) => periodsAround(DateTime.fromISO(day)));
