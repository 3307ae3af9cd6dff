import { DateTime } from 'luxon';

import type { SessionSubtype } from '#platform/health-data';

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

/** Half an hour that has just ended, of no type yet. */
export function createDefaultActivityValues(): ActivityValues {
  const activityTotalTime = { hours: 0, minutes: 30, seconds: 0 };
  return {
    activityStartTime: DateTime.now().startOf('minute').minus(activityTotalTime),
    activityTotalTime,
  };
}
