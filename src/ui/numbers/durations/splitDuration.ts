// Durations are cut and never rounded: 59.9 minutes are not yet an hour.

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

/** Splits a duration. A negative or invalid one counts as zero. */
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

/** Splits a duration into hours and minutes, or below one hour into minutes and seconds. */
export function getDurationInHoursMinutesOrMinutesSeconds(
  milliseconds: number,
): HoursMinutesOrMinutesSeconds {
  const { hours, minutes, seconds } = getDurationInHoursMinutesAndSeconds(milliseconds);
  return hours > 0 ? { hours, minutes } : { minutes, seconds };
}

/** The units of a duration that aren't zero, the largest first. */
export function getDurationComponents(milliseconds: number): DurationComponent[] {
  const split = getDurationInHoursMinutesAndSeconds(milliseconds);
  return WRITING_ORDER.map((unit) => ({ value: split[unit], unit })).filter(
    ({ value }) => value > 0,
  );
}
