import { DateTime } from 'luxon';

import type { SessionSubtype } from '#platform/health-data';
import { timeWindowContainsNow, type TimeWindow } from '#platform/relative-time';

export interface ActivityTotalTime {
  hours: number;
  minutes: number;
  /** The seconds, which may have a fraction. */
  seconds: number;
}

/** What a person enters in the form. */
export interface Entries {
  activityType?: SessionSubtype;
  activityStartTime: DateTime;
  activityTotalTime: ActivityTotalTime;
}

export interface ActivityValues extends Entries {
  /** The id and version of the workout. Both are missing for a new one. */
  activityId?: string;
  activityVersion?: string;
}

/**
 * The values for a new workout: the half hour until now, without a type. On a page of the past,
 * it's on the page's last day.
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
