import type { BodyRegionScore, FitnessMetric, Score, SessionSummary } from '../../base/records';

/** The metrics in the order in which they are shown. */
export const FITNESS_METRICS = [
  'mobility',
  'stability',
  'posture',
] as const satisfies readonly FitnessMetric[];

type RegionMetric =
  | 'shoulder_stability'
  | 'hip_stability'
  | 'trunk_stability'
  | 'lower_body_stability'
  | 'shoulder_mobility'
  | 'hip_mobility'
  | 'lower_body_mobility';

const REGIONS: Readonly<Record<RegionMetric, BodyRegionScore>> = {
  shoulder_stability: 'upperStability',
  hip_stability: 'hipsStability',
  trunk_stability: 'trunkStability',
  lower_body_stability: 'lowerStability',
  shoulder_mobility: 'upperMobility',
  hip_mobility: 'hipsMobility',
  lower_body_mobility: 'lowerMobility',
};

export const BODY_REGION_SCORES: readonly BodyRegionScore[] = Object.values(REGIONS);

export type MetricName = FitnessMetric | RegionMetric;

const isRegionMetric = (metric: MetricName): metric is RegionMetric => metric in REGIONS;

export const getValueOfMetric = (summary: SessionSummary, metric: MetricName): Score =>
  isRegionMetric(metric)
    ? summary.bodyRegionsScores[REGIONS[metric]]
    : summary.fitnessMetricsScores[metric];
