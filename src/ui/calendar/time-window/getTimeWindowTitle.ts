import { DateTime } from 'luxon';

import { RivuzeTimeGranularityToDurationUnit, type TimeWindow } from '#platform/relative-time';
import { inCapitals } from '#ui/strings';

import { getString } from '../strings';

/** Gets a page's own name for a window. Undefined means the usual one. */
export type TitleOverride = (timeWindow: TimeWindow) => string | null | undefined;

const FORMATS = { D: 'LLL d, yyyy', M: 'LLL yyyy', Y: 'yyyy' };

function describe({ granularity, startTime, endTime }: TimeWindow): string {
  const unit = RivuzeTimeGranularityToDurationUnit[granularity];
  // This uses the window's zone, because a day has 23 or 25 hours where its clocks change.
  const now = DateTime.now().setZone(startTime.zone);
  const holds = (time: DateTime) => startTime <= time && time <= endTime;

  if (holds(now)) return getString(`this_${unit}`);
  if (holds(now.minus({ [unit]: 1 }))) return getString(`last_${unit}`);
  if (holds(now.plus({ [unit]: 1 }))) return getString(`coming_${unit}`);
  if (granularity === 'W') return `${startTime.toFormat('LLL d')} - ${endTime.toFormat(FORMATS.D)}`;
  return startTime.toFormat(FORMATS[granularity]);
}

/** The name of a window: "TODAY", "LAST WEEK", "JAN 2021". The lite look has no capitals. */
export function getTimeWindowTitle(timeWindow: TimeWindow, override?: TitleOverride): string {
  return override?.(timeWindow) || inCapitals(describe(timeWindow));
}
