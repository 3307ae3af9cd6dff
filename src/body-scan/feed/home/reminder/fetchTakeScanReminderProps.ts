import { DateTime, Duration } from 'luxon';

import { Persons } from '#platform/persons';

import type { RivuzeProfile } from '../../../common';
import { daySinceLastScan, type VbcScans } from '../../../history';
import { fetchAverageActivityScore } from './fetchAverageActivityScore';

/** The recommended time between two scans. */
const SCAN_FREQUENCY = Duration.fromObject({ days: 30 });

/** How many days before and after the due day the reminder shows. */
const WINDOW = 3;

/** Up to this day of the month, the month before says more than the present one. */
const LAST_DAY_OF_PAST_MONTH = 10;

export interface ActivityData {
  type: 'CURRENT_MONTH' | 'PAST_MONTH';
  averageWeeklyActivityScore: number | null;
}

export interface DueNow {
  profile?: RivuzeProfile;
  personName: string | null;
}

export interface DueSoon {
  profile?: RivuzeProfile;
  daysUntilNextScan: number;
  activityData: ActivityData;
}

export type TakeScanReminderProps = DueNow | DueSoon;

export async function fetchActivityData(): Promise<ActivityData> {
  const now = DateTime.now();
  const isCurrent = now.day > LAST_DAY_OF_PAST_MONTH;
  return {
    type: isCurrent ? 'CURRENT_MONTH' : 'PAST_MONTH',
    averageWeeklyActivityScore: await fetchAverageActivityScore(
      isCurrent ? now : now.minus({ months: 1 }),
    ),
  };
}

/**
 * Gives the reminder's content. Undefined if no scan is due. Rejects if the profile or the person's
 * activity can't be read.
 */
export async function fetchTakeScanReminderProps(
  scans: VbcScans,
  fetchProfile: () => Promise<RivuzeProfile | undefined>,
  fetchActivity = fetchActivityData,
): Promise<TakeScanReminderProps | undefined> {
  const days = daySinceLastScan(scans);
  if (days === undefined) return undefined;

  const daysUntilNextScan = SCAN_FREQUENCY.as('days') - days;
  if (Math.abs(daysUntilNextScan) > WINDOW) return undefined;
  if (daysUntilNextScan <= 0) {
    return { profile: await fetchProfile(), personName: await Persons.getCurrentPersonName() };
  }
  const [profile, activityData] = await Promise.all([fetchProfile(), fetchActivity()]);
  return { profile, daysUntilNextScan, activityData };
}
