export {
  DADE_GENERIC_COHORT,
  EffortLevel,
  type DadeCohort,
  type ExpectedChange,
} from './cohorts/DadeCohort';
export { dadeCohortsClient } from './cohorts/dadeCohortsClient';
export { forgetFigures, lastHeartRate, lastPoints } from './lastFigures';
export { fitRecMetricsDade, PfpDadeLog } from './log';
export {
  dadeHealthMetricClient,
  hasRecentMeasurement,
  isMeasurementTooOld,
} from './series/dadeHealthMetricClient';
export type { MeasuredScan } from './series/dadeHealthMetricClient';
export { useMeasurementsKey } from './series/useMeasurementsKey';
