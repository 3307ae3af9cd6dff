import * as v from 'valibot';

import { findNewestWithVbf, getVbcScans } from '#body-scan';
import { getPfpDomain } from '#fitness-plan';
import { momentFromDateTime, momentNow, momentToLocalDate, StorageKey } from '#fitness-plan/base';
import { createPersonRecord } from '#platform/authentication';

import { getPlanStartDateStr } from './planUtils';

/** The day of the latest scan that the phone knows so far. */
export function getLatestBodyScanDate(): string | undefined {
  const scan = findNewestWithVbf(getVbcScans());
  return scan && momentToLocalDate(scan.scanStartTime.toLocal());
}

/** Whether the next scan is the plan's first. */
export function isFirstVBCInPFP(): boolean {
  const startDate = getPlanStartDateStr(getPfpDomain());
  const scanDate = getLatestBodyScanDate();
  return startDate === undefined || scanDate === undefined || scanDate < startDate;
}

/** Until when nobody reminds the person of a body scan, or null. */
const dismissal = createPersonRecord(StorageKey.bodyScanDismiss, v.nullable(v.string()), {
  isOnlyCopy: true,
});

/** Rejects if it can't be stored. */
export const dismissBodyScanReminderForTwoWeeks = (): Promise<void> =>
  dismissal.write(momentNow().plus({ weeks: 2 }).toISO());

export const unsetBodyScanDismiss = dismissal.remove;

export async function isBodyScanReminderDismissed(): Promise<boolean> {
  const until = await dismissal.read();
  return until !== null && momentNow() < momentFromDateTime(until);
}
