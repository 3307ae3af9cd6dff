import type { AdherenceDay, AdherenceRecord, AdherenceSegment } from '#programs/base';

import { getAllAdherenceDays } from './days';

interface DayCount {
  /** How many days were done. */
  count: number;
  /** How many days are wanted. */
  total: number;
  /** How many days are needed for results. */
  needed: number;
}

const countDone = (days: readonly AdherenceDay[]) =>
  days.filter(({ outcome }) => outcome.outcomeState === 'ADHERED').length;

/** Counts all done days, even those beyond what a week wants. */
export const countAllDone = (adherence: AdherenceRecord | undefined): number =>
  adherence ? countDone(getAllAdherenceDays(adherence)) : 0;

const countAmong = (days: readonly AdherenceDay[], total: number): DayCount => ({
  count: Math.min(countDone(days), total),
  total,
  needed: Math.ceil(total / 2),
});

/**
 * Counts the days of a part of the program, usually a week, which may want fewer days than it has.
 */
export const countSegmentDays = ({ days, outcome }: AdherenceSegment): DayCount =>
  countAmong(days, outcome.expectedValue ?? days.length);

/** Counts the days of the whole program. Extra days of one week don't make up for another. */
export function countDays(adherence: AdherenceRecord | undefined, durationInDays = 0): DayCount {
  const [first, ...others] = adherence?.segments ?? [];
  if (!first) return countAmong([], durationInDays);
  if (others.length === 0) return countAmong(first.days, first.days.length);
  return [first, ...others].map(countSegmentDays).reduce((sum, one) => ({
    count: sum.count + one.count,
    total: sum.total + one.total,
    needed: sum.needed + one.needed,
  }));
}
