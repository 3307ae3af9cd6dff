import type { AdherenceDay, AdherenceRecord, AdherenceSegment } from '#programs/base';

import { getAllAdherenceDays } from './days';

interface DayCount {
  /** The days that were done. */
  count: number;
  /** The days that are wanted. */
  total: number;
  /** So many of them show what the program has changed. */
  needed: number;
}

const countDone = (days: readonly AdherenceDay[]) =>
  days.filter(({ outcome }) => outcome.outcomeState === 'ADHERED').length;

/** With those that a week has on top of its wanted days. */
export const countAllDone = (adherence: AdherenceRecord | undefined): number =>
  adherence ? countDone(getAllAdherenceDays(adherence)) : 0;

const countAmong = (days: readonly AdherenceDay[], total: number): DayCount => ({
  count: Math.min(countDone(days), total),
  total,
  needed: Math.ceil(total / 2),
});

/** Of a part of the program, mostly a week, which may want fewer days than it has. */
export const countSegmentDays = ({ days, outcome }: AdherenceSegment): DayCount =>
  countAmong(days, outcome.expectedValue ?? days.length);

/** Of the whole program. What a week has on top of its wanted days makes up for no other week. */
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
