// Parts for programs and the rest of movement. Nothing here imports the assessment.
export { braskInjectedMethods } from './braskInjectedMethods';
export {
  ExerciseGroupType,
  getIdsFromExerciseGroup,
  MeasurmentType,
  type Exercise,
  type ExerciseGroup,
  type ExerciseVideo,
  type Measurement,
} from './exercises';
export { WarmUpCooldownCheckmark, WarmUpCooldownPlus } from './icons';
export { isUserInBraskCohortix, WARMUP_COOLDOWN_COHORTIX } from './isUserInBraskCohortix';
export { logAnalyticsEvent } from './logAnalyticsEvent';
export { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from './metrics';
export { getString } from './strings';
