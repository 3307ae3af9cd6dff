import { DateTime } from 'luxon';

import type { SessionSubtype } from '#platform/health-data';
import { timeWindowContainsNow, type TimeWindow } from '#platform/relative-time';

export interface ActivityTotalTime {
  hours: number;
  minutes: number;
  /** May have a fraction. */
  seconds: number;
}

/** What a person enters. */
export interface Entries {
  activityType?: SessionSubtype;
  activityStartTime: DateTime;
  activityTotalTime: ActivityTotalTime;
}

export interface ActivityValues extends Entries {
  /** Both are absent for a new workout. */
  activityId?: string;
  activityVersion?: string;
}

/**
 * Half an hour that has just ended, of no type yet. On a page of the past it lies in the last day
 * that the page shows.
 */
export function createDefaultActivityValues(timeWindow?: TimeWindow): ActivityValues {
  const activityTotalTime = { hours: 0, minutes: 30, seconds: 0 };
  const justNow = DateTime.now().startOf('minute').minus(activityTotalTime);
  if (!timeWindow || timeWindowContainsNow(timeWindow)) {
    return { activityStartTime: justNow, activityTotalTime };
  }
  const { year, month, day } = timeWindow.endTime;
  return { activityStartTime: justNow.set({ year, month, day }), activityTotalTime };
}
