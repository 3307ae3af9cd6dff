import { DateTime } from 'luxon';

import { RivuzeTimeGranularityToDurationUnit, type TimeWindow } from '#platform/relative-time';
import { inCapitals } from '#ui/strings';

import { getString } from '../strings';

/** A page's own name for a window, or nothing for the usual one. */
export type TitleOverride = (timeWindow: TimeWindow) => string | null | undefined;

const FORMATS = { D: 'LLL d, yyyy', M: 'LLL yyyy', Y: 'yyyy' };

function describe({ granularity, startTime, endTime }: TimeWindow): string {
  const unit = RivuzeTimeGranularityToDurationUnit[granularity];
  // A day back is 23 or 25 hours where the window's clocks change, not where the phone's do.
  const now = DateTime.now().setZone(startTime.zone);
  const holds = (time: DateTime) => startTime <= time && time <= endTime;

  if (holds(now)) return getString(`this_${unit}`);
  if (holds(now.minus({ [unit]: 1 }))) return getString(`last_${unit}`);
  if (holds(now.plus({ [unit]: 1 }))) return getString(`coming_${unit}`);
  if (granularity === 'W') return `${startTime.toFormat('LLL d')} - ${endTime.toFormat(FORMATS.D)}`;
  return startTime.toFormat(FORMATS[granularity]);
}

/** "TODAY", "LAST WEEK", "JAN 2021", as the look writes labels. */
export function getTimeWindowTitle(timeWindow: TimeWindow, override?: TitleOverride): string {
  return override?.(timeWindow) || inCapitals(describe(timeWindow));
}
