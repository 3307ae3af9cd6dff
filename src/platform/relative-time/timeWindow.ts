import { DateTime } from 'luxon';

import { RivuzeTimeGranularityToDurationUnit, type RivuzeTimeGranularity } from './granularity';
import { requireValid } from './requireValid';

/** A calendar period with its instants, in one time zone. */
export interface TimeWindow {
  readonly granularity: RivuzeTimeGranularity;
  readonly startTime: DateTime;
  /** The last millisecond of the period. */
  readonly endTime: DateTime;
  /** The middle of the period. It's in the phone's zone, whatever the window's own is. */
  readonly middleTime: DateTime;
  /** Whether both windows have the same granularity and instants. */
  equals(other: TimeWindow | undefined): boolean;
}

interface TimeWindowOptions {
  granularity: RivuzeTimeGranularity;
  /** A time within the window. By default, it's now. */
  referenceTime?: DateTime | Date;
  /** The time zone. By default, it's the phone's. */
  timeZone?: string;
}

// All windows share this function, so that equal ones also have equal fields.
function equals(this: TimeWindow, other: TimeWindow | undefined): boolean {
  return (
    this.granularity === other?.granularity &&
    this.startTime.toMillis() === other.startTime.toMillis() &&
    this.endTime.toMillis() === other.endTime.toMillis()
  );
}

/** The window that contains the reference time. */
export function createTimeWindow(options: TimeWindowOptions): TimeWindow;
export function createTimeWindow(
  granularity: RivuzeTimeGranularity,
  referenceTime?: DateTime | Date,
): TimeWindow;
export function createTimeWindow(
  first: TimeWindowOptions | RivuzeTimeGranularity,
  second?: DateTime | Date,
): TimeWindow {
  const options = typeof first === 'string' ? { granularity: first, referenceTime: second } : first;
  const { granularity, referenceTime = DateTime.now(), timeZone }: TimeWindowOptions = options;

  const instant = DateTime.isDateTime(referenceTime)
    ? referenceTime
    : DateTime.fromJSDate(referenceTime);
  const reference = requireValid(timeZone ? instant.setZone(timeZone) : instant.toLocal());

  const unit = RivuzeTimeGranularityToDurationUnit[granularity];
  const startTime = reference.startOf(unit);
  const endTime = reference.endOf(unit);
  const middle = Math.floor((startTime.toMillis() + endTime.toMillis()) / 2);
  return { granularity, startTime, endTime, middleTime: DateTime.fromMillis(middle), equals };
}

export function timeWindowContainsNow({ startTime, endTime }: TimeWindow): boolean {
  const now = DateTime.now();
  return startTime <= now && now <= endTime;
}
