import { DateTime } from 'luxon';

import { createTimeWindow } from '#platform/relative-time';

const generateLastWeekTimeWindow = () => createTimeWindow('W', DateTime.now().minus({ weeks: 1 }));

/** "MAR 3 - MAR 9" */
export function generateTitle(): string {
  const { startTime, endTime } = generateLastWeekTimeWindow();
  return [startTime, endTime].map((day) => day.toFormat('LLL d').toUpperCase()).join(' - ');
}
