import { DateTime } from 'luxon';

import type { PfpAdherenceRecord } from './slices/pfp/records';

/** Those of this calendar week, which is also the plan's, in order. */
export function getAdherenceRecordsForCurrentWeek(
  records: readonly PfpAdherenceRecord[],
): PfpAdherenceRecord[] {
  const monday = DateTime.now().startOf('week');
  const from = monday.toISODate();
  const until = monday.plus({ days: 6 }).toISODate();
  return records.filter(({ day }) => from <= day && day <= until);
}
