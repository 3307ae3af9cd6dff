// Durations are cut, never rounded: 59.9 minutes are not yet an hour.

import { ONE_HOUR_MS, ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

export type UnitOfTime = 'hours' | 'minutes' | 'seconds';

export interface DurationComponent {
  value: number;
  unit: UnitOfTime;
}

type HoursMinutesOrMinutesSeconds =
  | { hours: number; minutes: number; seconds?: undefined }
  | { hours?: undefined; minutes: number; seconds: number };

const WRITING_ORDER = ['hours', 'minutes', 'seconds'] as const;

/** What is negative, or no number, counts as no time. */
export function getDurationInHoursMinutesAndSeconds(
  milliseconds: number,
): Record<UnitOfTime, number> {
  const total = Number.isFinite(milliseconds) ? Math.max(0, milliseconds) : 0;
  return {
    hours: Math.floor(total / ONE_HOUR_MS),
    minutes: Math.floor((total % ONE_HOUR_MS) / ONE_MINUTE_MS),
    seconds: Math.floor((total % ONE_MINUTE_MS) / ONE_SECOND_MS),
  };
}

export function getDurationInHoursAndMinutes(milliseconds: number): {
  hours: number;
  minutes: number;
} {
  const { hours, minutes } = getDurationInHoursMinutesAndSeconds(milliseconds);
  return { hours, minutes };
}

/** Hours and minutes from one hour on, minutes and seconds below. */
export function getDurationInHoursMinutesOrMinutesSeconds(
  milliseconds: number,
): HoursMinutesOrMinutesSeconds {
  const { hours, minutes, seconds } = getDurationInHoursMinutesAndSeconds(milliseconds);
  return hours > 0 ? { hours, minutes } : { minutes, seconds };
}

/** Those that aren't zero, the largest unit first. */
export function getDurationComponents(milliseconds: number): DurationComponent[] {
  const split = getDurationInHoursMinutesAndSeconds(milliseconds);
  return WRITING_ORDER.map((unit) => ({ value: split[unit], unit })).filter(
    ({ value }) => value > 0,
  );
}
