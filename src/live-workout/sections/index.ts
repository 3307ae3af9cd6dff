// The parts of a session's page and of its summary.
export { ActivitySessionDetailsBiometricList } from './biometrics/ActivitySessionDetailsBiometricList';
export { ActivitySessionDetailsHealthBenefitsCard } from './biometrics/ActivitySessionDetailsHealthBenefitsCard';
export { ActivitySessionDetailsHeartRateChart } from './biometrics/ActivitySessionDetailsHeartRateChart';
export { ActivitySessionOverview } from './biometrics/ActivitySessionOverview';
export { useNewestWorkout } from './biometrics/useNewestWorkout';

// Changing a workout.
export { dropWaitingRecord } from './biometrics/changeSession';
export { getActivityValues } from './biometrics/getActivityValues';
export { useSessionChanges } from './biometrics/useSessionChanges';

// Camera workouts and programs.
export { ActivitySessionInteractiveWorkout } from './camera-workout/ActivitySessionInteractiveWorkout';
export { ActivitySessionLabWorkout } from './camera-workout/ActivitySessionLabWorkout';
export {
  ActivityVideoPlayer,
  type VideoPlaceholderProps,
} from './camera-workout/ActivityVideoPlayer';
