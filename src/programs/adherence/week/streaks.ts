import { DateTime } from 'luxon';

import type { AdherenceDay } from '#programs/base';

/** A day's place in a series of done days. */
export interface StreakEntry {
  /** The number of consecutive done days up to this one. 0 if it isn't done itself. */
  length: number;
  /** Whether the next day is done too. */
  goesOn: boolean;
}

const isDone = (day?: AdherenceDay) => day?.outcome.outcomeState === 'ADHERED';

/** Gives one entry for each day. */
export function getStreakData(days: readonly AdherenceDay[]): StreakEntry[] {
  let length = 0;
  return days.map((day, place) => {
    length = isDone(day) ? length + 1 : 0;
    return { length, goesOn: length > 0 && isDone(days[place + 1]) };
  });
}

/** Finds the index of the program's newest day. -1 before its start. */
export const findNewestDay = (days: readonly AdherenceDay[], now: number): number =>
  days.findLastIndex(({ startTime }) => DateTime.fromISO(startTime).toMillis() <= now);

/**
 * Counts the consecutive done days until now. As long as today is open, it doesn't end the series.
 */
export function getCurrentStreakLength(
  days: readonly AdherenceDay[],
  streakData: readonly StreakEntry[],
  now: number,
): number {
  const newest = findNewestDay(days, now);
  const day = days[newest];
  const isOpen =
    day?.outcome.outcomeState === 'NO_DATA' && now < DateTime.fromISO(day.endTime).toMillis();
  return streakData[isOpen ? newest - 1 : newest]?.length ?? 0;
}
