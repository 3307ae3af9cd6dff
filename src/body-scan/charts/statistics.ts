import type { Gender } from '#platform/health-data';
import { createLinearScale } from '#platform/utilities';

import { MetricType } from './MetricType';
import * as tables from './tables';

export type { PopulationStatistics } from './tables';

const TABLES: Record<MetricType, Record<`${Gender}`, readonly tables.PopulationStatistics[]>> = {
  [MetricType.WaistAndHip]: {
    Male: tables.WHR_PERSONALIZED_MALE,
    Female: tables.WHR_PERSONALIZED_FEMALE,
  },
  [MetricType.BodyFat]: {
    Male: tables.PBF_PERSONALIZED_MALE,
    Female: tables.PBF_PERSONALIZED_FEMALE,
  },
  [MetricType.BMI]: {
    Male: tables.BMI_PERSONALIZED_MALE,
    Female: tables.BMI_PERSONALIZED_FEMALE,
  },
  [MetricType.FFMI]: {
    Male: tables.FFMI_PERSONALIZED_MALE,
    Female: tables.FFMI_PERSONALIZED_FEMALE,
  },
  [MetricType.Weight]: {
    Male: tables.WEIGHT_PERSONALIZED_MALE,
    Female: tables.WEIGHT_PERSONALIZED_FEMALE,
  },
  [MetricType.MMP]: {
    Male: tables.MMP_PERSONALIZED_MALE,
    Female: tables.MMP_PERSONALIZED_FEMALE,
  },
};

/** Gives the statistics for a person. Undefined if they are in no age band. */
export function fetchStats(
  ageInYears: number,
  sex: `${Gender}`,
  metric: MetricType,
): tables.PopulationStatistics | undefined {
  return TABLES[metric][sex].find(
    ({ lowerAgeLimit, upperAgeLimit }) =>
      lowerAgeLimit <= ageInYears && ageInYears <= upperAgeLimit,
  );
}

/** Where the first and the 99th percentile lie on a chart's height, from its bottom. */
const SHARES = { p01: 0.1, p99: 0.9 };

/** Gives where the statistics are on a chart of that height, from its bottom. */
export function getAllPixels(
  metric: MetricType,
  sex: `${Gender}`,
  ageInYears: number,
  chartHeight: number,
) {
  const statistics = fetchStats(ageInYears, sex, metric);
  if (!statistics) return undefined;

  const { lowerAgeLimit, upperAgeLimit, p01, p99, avg, stdDev, cutoffMin, cutoffMax } = statistics;
  const p01Pix = SHARES.p01 * chartHeight;
  const p99Pix = SHARES.p99 * chartHeight;
  const toPixel = createLinearScale([p01, p99], [p01Pix, p99Pix]);
  return {
    lowerAgeLimit,
    upperAgeLimit,
    p01,
    p99,
    p01Pix,
    p99Pix,
    avgPix: toPixel(avg),
    avgPlusStdPix: toPixel(avg + stdDev),
    cutoffMinPix: toPixel(cutoffMin),
    cutoffMaxPix: toPixel(cutoffMax),
  };
}
