import type { Gender } from '#platform/health-data';

// Where each range of body fat begins, in percent: too low, lean, healthy, high, very high.
export const bodyFatScales = [
  {
    lowerAgeLimit: 18,
    upperAgeLimit: 29,
    maleBodyFatRangeStartingPercentages: [0, 5, 8, 16, 21],
    femaleBodyFatRangeStartingPercentages: [0, 12, 19, 26, 31],
  },
  {
    lowerAgeLimit: 30,
    upperAgeLimit: 39,
    maleBodyFatRangeStartingPercentages: [0, 7, 12, 20, 24],
    femaleBodyFatRangeStartingPercentages: [0, 13, 22, 29, 33],
  },
  {
    lowerAgeLimit: 40,
    upperAgeLimit: 49,
    maleBodyFatRangeStartingPercentages: [0, 8, 15, 22, 27],
    femaleBodyFatRangeStartingPercentages: [0, 14, 24, 31, 35],
  },
  {
    lowerAgeLimit: 50,
    upperAgeLimit: 59,
    maleBodyFatRangeStartingPercentages: [0, 9, 18, 24, 30],
    femaleBodyFatRangeStartingPercentages: [0, 15, 25, 31, 37],
  },
  {
    lowerAgeLimit: 60,
    upperAgeLimit: Infinity,
    maleBodyFatRangeStartingPercentages: [0, 10, 19, 25, 31],
    femaleBodyFatRangeStartingPercentages: [0, 16, 27, 32, 39],
  },
] as const;

const RANGE_NAMES = ['Too low', 'Lean', 'Healthy', 'High', 'Very high'] as const;

// The indexes of the ranges after the first one.
export const vbfRangeIndex1 = 1;
export const vbfRangeIndex2 = 2;
export const vbfRangeIndex3 = 3;

export interface BodyFatRange {
  name: (typeof RANGE_NAMES)[number];
  /** The lower limit in percent. */
  lowerLimit: number;
}

/**
 * Gives the five ranges for a person's age in whole years, the lowest first. Undefined for minors.
 */
export function fetchScale(ageInYears: number, sex: `${Gender}`): BodyFatRange[] | undefined {
  const band = bodyFatScales.find(
    ({ lowerAgeLimit, upperAgeLimit }) =>
      lowerAgeLimit <= ageInYears && ageInYears <= upperAgeLimit,
  );
  if (!band) return undefined;
  const limits =
    sex === 'Male'
      ? band.maleBodyFatRangeStartingPercentages
      : band.femaleBodyFatRangeStartingPercentages;
  return limits.map((lowerLimit, place) => ({ name: RANGE_NAMES[place] ?? 'Too low', lowerLimit }));
}
