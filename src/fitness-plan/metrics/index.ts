export {
  DADE_GENERIC_COHORT,
  EffortLevel,
  type DadeCohort,
  type ExpectedChange,
} from './cohorts/DadeCohort';
export { dadeCohortsClient } from './cohorts/dadeCohortsClient';
export { fitRecMetricsDade, PfpDadeLog } from './log';
export { dadeHealthMetricClient } from './series/dadeHealthMetricClient';
export type { MeasuredScan, ScoredAssessment } from './series/dadeHealthMetricClient';
export type { RestingHeartRate } from './series/restingHeartRates';
export { useMeasurementsKey } from './series/useMeasurementsKey';
