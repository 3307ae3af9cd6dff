import type { Gender } from '#platform/health-data';

import type { MetricType } from './MetricType';

/** How a metric spreads among people of one sex and an age band, in the metric's own unit. */
export interface PopulationStatistics {
  lowerAgeLimit: number;
  upperAgeLimit: number;
  /** The first and the 99th percentile. */
  p01: number;
  p99: number;
  avg: number;
  stdDev: number;
  /** The recommended range. */
  cutoffMin: number;
  cutoffMax: number;
}

/** Not built yet. Nothing for who is in no age band. */
export function fetchStats(
  _ageInYears: number,
  _sex: `${Gender}`,
  _metric: MetricType,
): PopulationStatistics | undefined {
  return undefined;
}
