import { DateTime } from 'luxon';

import type { AdherenceDay } from '#programs/base';

/** A day's place in a row of done days. */
export interface StreakEntry {
  /** The done days in a row up to this one; 0 if it isn't done itself. */
  length: number;
  /** The next day is done, too. */
  goesOn: boolean;
}

const isDone = (day?: AdherenceDay) => day?.outcome.outcomeState === 'ADHERED';

/** One entry for each day. */
export function getStreakData(days: readonly AdherenceDay[]): StreakEntry[] {
  let length = 0;
  return days.map((day, place) => {
    length = isDone(day) ? length + 1 : 0;
    return { length, goesOn: length > 0 && isDone(days[place + 1]) };
  });
}

/** The place of the program's newest day; -1 before its start. */
export const findNewestDay = (days: readonly AdherenceDay[], now: number): number =>
  days.findLastIndex(({ startTime }) => DateTime.fromISO(startTime).toMillis() <= now);

/** The done days in a row until now. As long as today is open, it breaks none. */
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
