import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';

import { findNewest, type VbcScans } from './heldScans';

/** When the person took their latest capture, as a date text. Null once they have deleted it. */
export const recentScanTime = createPersonRecord('VBCRecentScanTimeKey', v.nullable(v.string()));

/** Counts whole calendar days in the phone's time zone: 0 is today. */
export function daysSinceDateTime(time: DateTime): number {
  const day = time.toLocal().startOf('day');
  // Rounded, as a day has 23 or 25 hours when the clock is changed.
  return Math.round(DateTime.now().startOf('day').diff(day, 'days').days);
}

/** The number of days since the last scan. Undefined if there is none. */
export function daySinceLastScan(scans: VbcScans): number | undefined {
  const newest = scans.get(findNewest(scans) ?? '');
  return newest && daysSinceDateTime(newest.scanStartTime);
}

export async function checkLastScanWithin24Hours(): Promise<boolean> {
  const time = Date.parse((await recentScanTime.read()) ?? '');
  return Math.abs(Date.now() - time) < ONE_DAY_MS;
}
