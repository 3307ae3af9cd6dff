import type { DateTime } from 'luxon';

import type { VbcScans } from './heldScans';

/** When the person took their latest capture, as a date text. */
export const RECENT_SCAN_TIME_KEY = 'VBCRecentScanTimeKey';

/** Not built yet. In whole calendar days: 0 for today. */
export function daysSinceDateTime(_time: DateTime): number {
  return 0;
}

/** Not built yet. Nothing without a scan. */
export function daySinceLastScan(_scans: VbcScans): number | undefined {
  return undefined;
}

/** Not built yet. */
export async function checkLastScanWithin24Hours(): Promise<boolean> {
  return false;
}
