import type { AdherenceRecord } from '#programs/base';
import { getAllAdherenceDays, isMultiSegmentAdherence } from '#programs/data';

/** How many days were done. */
export const countAdheredDays = (adherence?: AdherenceRecord): number =>
  adherence
    ? getAllAdherenceDays(adherence).filter(({ outcome }) => outcome.outcomeState === 'ADHERED')
        .length
    : 0;

const half = (days: number) => Math.ceil(days / 2);

/** How many days the program asks for, and how many of them show what it has changed. */
export function countWantedDays(durationInDays: number, adherence?: AdherenceRecord) {
  if (!adherence || !isMultiSegmentAdherence(adherence)) {
    return { total: durationInDays, needed: half(durationInDays) };
  }
  const wanted = adherence.segments.map(({ outcome }) => outcome.expectedValue ?? 0);
  const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
  return { total: sum(wanted), needed: sum(wanted.map(half)) };
}
