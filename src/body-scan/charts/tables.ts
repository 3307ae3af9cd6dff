// How the metrics spread among people of each sex and age band: approximate figures, after these
// surveys. The first and the 99th percentile mostly follow from mean and deviation.
//
// - Body mass index and weight: National Health and Nutrition Examination Survey (NHANES) 2015-2018.
//   Recommended: 18.5 to 25 (World Health Organization), and the weights that this means at the mean
//   height.
// - Waist-to-hip ratio: NHANES 2017-2020. Recommended: below 0.90 for men and 0.85 for women (World
//   Health Organization, 2008).
// - Body fat and fat-free mass index: NHANES 1999-2004, by X-ray absorptiometry. Recommended: the
//   scales of the results page, and an index of at least 17 and 15 (ESPEN, 2015).
// - Muscle mass: Janssen and others, Journal of Applied Physiology, 2000. Recommended: at least 31 %
//   and 22 % (the same, Journal of the American Geriatrics Society, 2002).

import { bodyFatScales, vbfRangeIndex1, vbfRangeIndex3 } from '../history';

/** How a metric spreads among people of one sex and an age band, in the metric's own unit. */
export interface PopulationStatistics {
  lowerAgeLimit: number;
  upperAgeLimit: number;
  /** The first and the 99th percentile. */
  p01: number;
  p99: number;
  avg: number;
  stdDev: number;
  /** The recommended range. Infinity means that there is no upper limit. */
  cutoffMin: number;
  cutoffMax: number;
}

type Bounds = readonly [min: number, max: number];
type Spread = readonly [p01: number, p99: number, avg: number, stdDev: number];
/** The spreads of the five age bands. */
type Spreads = readonly [Spread, Spread, Spread, Spread, Spread];

/** The last band has no upper limit, but its text needs a number. */
const HIGHEST_AGE = 99;

function tableOf(
  spreads: Spreads,
  recommendedIn: (band: (typeof bodyFatScales)[number]) => Bounds,
): PopulationStatistics[] {
  return bodyFatScales.flatMap((band, place) => {
    const spread = spreads[place];
    if (!spread) return [];
    const [p01, p99, avg, stdDev] = spread;
    const [cutoffMin, cutoffMax] = recommendedIn(band);
    const { lowerAgeLimit } = band;
    const upperAgeLimit = Math.min(band.upperAgeLimit, HIGHEST_AGE);
    return [{ lowerAgeLimit, upperAgeLimit, p01, p99, avg, stdDev, cutoffMin, cutoffMax }];
  });
}

const always =
  (...bounds: Bounds) =>
  () =>
    bounds;

/** The recommended range: from the beginning of "Lean" to the beginning of "High". */
const leanToHigh = (limits: readonly number[]): Bounds => [
  limits[vbfRangeIndex1] ?? 0,
  limits[vbfRangeIndex3] ?? Infinity,
];

export const WHR_PERSONALIZED_MALE = tableOf(
  [
    [0.77, 1.05, 0.89, 0.06],
    [0.81, 1.08, 0.94, 0.06],
    [0.83, 1.1, 0.96, 0.06],
    [0.85, 1.12, 0.98, 0.06],
    [0.87, 1.14, 1, 0.06],
  ],
  always(0, 0.9),
);

export const WHR_PERSONALIZED_FEMALE = tableOf(
  [
    [0.69, 1, 0.82, 0.07],
    [0.71, 1.02, 0.85, 0.07],
    [0.72, 1.03, 0.87, 0.07],
    [0.73, 1.04, 0.88, 0.07],
    [0.75, 1.06, 0.9, 0.07],
  ],
  always(0, 0.85),
);

export const PBF_PERSONALIZED_MALE = tableOf(
  [
    [11.5, 42, 25, 7],
    [13, 42, 26.9, 6.4],
    [14.5, 42, 28, 5.9],
    [15.5, 42.5, 28.9, 5.8],
    [17, 43.5, 30.6, 5.7],
  ],
  ({ maleBodyFatRangeStartingPercentages }) => leanToHigh(maleBodyFatRangeStartingPercentages),
);

export const PBF_PERSONALIZED_FEMALE = tableOf(
  [
    [21, 53, 37.5, 7.3],
    [22.5, 54, 39, 7],
    [24.5, 54.5, 40.5, 6.6],
    [26.5, 55, 41.9, 6.2],
    [26.5, 55, 42.3, 6],
  ],
  ({ femaleBodyFatRangeStartingPercentages }) => leanToHigh(femaleBodyFatRangeStartingPercentages),
);

export const BMI_PERSONALIZED_MALE = tableOf(
  [
    [17.5, 45, 26.8, 6],
    [18.9, 47, 29.3, 6.2],
    [19.5, 46.5, 29.9, 5.9],
    [19.2, 46, 29.7, 5.9],
    [19, 44, 29.3, 5.5],
  ],
  always(18.5, 25),
);

export const BMI_PERSONALIZED_FEMALE = tableOf(
  [
    [16.9, 49, 27.5, 7.4],
    [17.9, 52, 29.6, 8],
    [18.3, 52, 30.4, 7.9],
    [18.3, 51, 30.3, 7.6],
    [17.9, 48, 29.7, 6.9],
  ],
  always(18.5, 25),
);

export const FFMI_PERSONALIZED_MALE = tableOf(
  [
    [14.4, 26.5, 19.3, 2.6],
    [15.2, 27.2, 20.2, 2.6],
    [15.5, 27.3, 20.5, 2.6],
    [15.3, 27, 20.3, 2.5],
    [14.8, 26, 19.7, 2.4],
  ],
  always(17, Infinity),
);

export const FFMI_PERSONALIZED_FEMALE = tableOf(
  [
    [11.7, 23, 15.7, 2.4],
    [12, 23.8, 16.3, 2.5],
    [12.3, 24, 16.6, 2.5],
    [12.2, 23.5, 16.4, 2.4],
    [11.8, 22.5, 15.9, 2.3],
  ],
  always(15, Infinity),
);

export const WEIGHT_PERSONALIZED_MALE = tableOf(
  [
    [52, 147, 84, 20.5],
    [57, 157, 91.7, 21.5],
    [59, 156, 93.3, 20.7],
    [57, 153, 91.9, 20.3],
    [54, 142, 88.1, 18.5],
  ],
  always(57, 77),
);

export const WEIGHT_PERSONALIZED_FEMALE = tableOf(
  [
    [42, 136, 73.3, 20.5],
    [45, 143, 78.7, 21.7],
    [46, 142, 80.7, 21.3],
    [45, 137, 79.3, 20.2],
    [42, 127, 75.1, 18.4],
  ],
  always(48, 65),
);

export const MMP_PERSONALIZED_MALE = tableOf(
  [
    [31, 53, 42, 4.7],
    [29.5, 51, 40, 4.6],
    [28, 49, 38.5, 4.5],
    [26.5, 47.5, 37, 4.5],
    [24, 45, 34.5, 4.5],
  ],
  always(31, Infinity),
);

export const MMP_PERSONALIZED_FEMALE = tableOf(
  [
    [22, 45, 33.5, 5],
    [20.5, 43.5, 32, 5],
    [19.5, 42.5, 31, 5],
    [18.5, 41, 29.5, 4.8],
    [17, 39, 28, 4.7],
  ],
  always(22, Infinity),
);
