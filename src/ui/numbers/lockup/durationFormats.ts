// Formats for durations in milliseconds.

import {
  getDurationInHoursAndMinutes,
  getDurationInHoursMinutesAndSeconds,
  getDurationInHoursMinutesOrMinutesSeconds,
  type UnitOfTime,
} from '../durations/splitDuration';
import { getUnitOfTimeText, type UnitLength } from '../durations/unitsOfTime';
import { getMissingText, isFigure, type Measured } from '../figures';
import { createNumberLockupFormatPropsEmpty } from './measureFormats';
import { lockupOf, type NumberLockupFormatProps } from './NumberLockupFormatProps';

/**
 * Short units are the default; 0 stays a real value and reads "0".
 */
function pair(value: number, unit: UnitOfTime, length: UnitLength = 'short') {
  return { value: String(value), unit: getUnitOfTimeText(unit, length) };
}

/**
 * Drops the hours at 0 but keeps the minutes even then: one hour gives "1 h 0 m" and 45 seconds
 * give "0 m". Leftover seconds are cut off, not rounded, and hours run on past a day, as in "31 h
 * 2 m".
 */
function hoursAndMinutesOrMinutes(duration: number, length: UnitLength) {
  const { hours, minutes } = getDurationInHoursAndMinutes(duration);
  const minutesPair = pair(minutes, 'minutes', length);
  return hours === 0 ? lockupOf(minutesPair) : lockupOf(pair(hours, 'hours', length), minutesPair);
}

/** Always two units: "2 h 5 m", "3 m 20 s", "0 m 0 s". */
export function createNumberLockupFormatPropsDurationHMorMS(
  duration?: Measured,
): NumberLockupFormatProps {
  if (!isFigure(duration)) return createNumberLockupFormatPropsEmpty();

  const { hours, minutes, seconds } = getDurationInHoursMinutesOrMinutesSeconds(duration);
  // Undefined hours mean the split chose minutes and seconds. So 5 minutes 7 seconds read "5 m 7
  // s", while an hour and 5 seconds read "1 h 0 m" without the seconds.
  return hours === undefined
    ? lockupOf(pair(minutes, 'minutes'), pair(seconds, 'seconds'))
    : lockupOf(pair(hours, 'hours'), pair(minutes, 'minutes'));
}

/** Hours and minutes, or only minutes: "1 h 0 m", "45 m". */
export function createNumberLockupFormatPropsDurationHMOrM(
  duration?: Measured,
): NumberLockupFormatProps {
  if (!isFigure(duration)) return createNumberLockupFormatPropsEmpty();
  return hoursAndMinutesOrMinutes(duration, 'short');
}

/** Hours and minutes: "7 h 32 min", "0 min", "-- min". */
export function createNumberLockupFormatPropsDurationHrMinOrMin(
  duration?: Measured,
): NumberLockupFormatProps {
  if (isFigure(duration)) return hoursAndMinutesOrMinutes(duration, 'long');
  // Unlike the other duration formats, this one keeps its unit beside the placeholder.
  return lockupOf({ value: getMissingText(), unit: getUnitOfTimeText('minutes', 'long') });
}

/** Seconds only below a minute, and no zeros beside other units: "1 h", "1 h 5 m", "45 s". */
export function createNumberLockupFormatPropsDurationHrMinOrMinOrS(
  duration?: Measured,
): NumberLockupFormatProps {
  if (!isFigure(duration)) return createNumberLockupFormatPropsEmpty();

  const { hours, minutes, seconds } = getDurationInHoursMinutesAndSeconds(duration);
  // Any full minute settles the format, so 5 minutes 7 seconds read "5 m".
  if (minutes > 0) return hoursAndMinutesOrMinutes(duration, 'short');
  // Here the minutes are 0. An hour and 5 seconds read "1 h", and a duration of 0 falls through to
  // "0 s".
  return lockupOf(hours > 0 ? pair(hours, 'hours') : pair(seconds, 'seconds'));
}

/** All units down to seconds: "1 h 0 min 5 sec", "5 min", "45 sec". */
export function createNumberLockupFormatPropsDurationHrMinSecOrHMS(
  duration?: Measured,
  longUnits = true,
): NumberLockupFormatProps {
  if (!isFigure(duration)) return createNumberLockupFormatPropsEmpty();

  const length = longUnits ? 'long' : 'short';
  const { hours, minutes, seconds } = getDurationInHoursMinutesAndSeconds(duration);
  // Serves both as the result for whole minutes and as the start of the longer form.
  const withoutSeconds = hoursAndMinutesOrMinutes(duration, length);
  if (seconds === 0) return withoutSeconds;

  const secondsPair = pair(seconds, 'seconds', length);
  // Without this case, 45 seconds would read "0 min 45 sec".
  if (hours === 0 && minutes === 0) return lockupOf(secondsPair);
  // Zero minutes stay between hours and seconds, as in "1 h 0 min 5 sec".
  return lockupOf(...withoutSeconds.valueUnitPairs, secondsPair);
}
