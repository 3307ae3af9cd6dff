import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';

import { findNewest, type VbcScans } from './heldScans';

/** When the person took their latest capture, as a date text. Null once they have deleted it. */
export const recentScanTime = createPersonRecord('VBCRecentScanTimeKey', v.nullable(v.string()));

/** In whole calendar days of the phone's zone: 0 for today. */
export function daysSinceDateTime(time: DateTime): number {
  const day = time.toLocal().startOf('day');
  // Rounded, as a day is 23 or 25 hours long when the clock is changed.
  return Math.round(DateTime.now().startOf('day').diff(day, 'days').days);
}

/** Nothing without a scan. */
export function daySinceLastScan(scans: VbcScans): number | undefined {
  const newest = scans.get(findNewest(scans) ?? '');
  return newest && daysSinceDateTime(newest.scanStartTime);
}

export async function checkLastScanWithin24Hours(): Promise<boolean> {
  const time = Date.parse((await recentScanTime.read()) ?? '');
  return Math.abs(Date.now() - time) < ONE_DAY_MS;
}
