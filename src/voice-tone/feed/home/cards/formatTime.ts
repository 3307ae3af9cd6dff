import type { DateTime } from 'luxon';

import { getTimeValueUnitPair } from '../../../data/records';

/** Such as "9:30 AM". */
export function formatTime(moment: DateTime): string {
  const { time, timeSuffix } = getTimeValueUnitPair(moment);
  return `${time} ${timeSuffix}`;
}
