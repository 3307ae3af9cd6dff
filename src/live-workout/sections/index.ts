// The pieces of a session's page and of its summary.
export { ActivitySessionDetailsBiometricList } from './biometrics/ActivitySessionDetailsBiometricList';
export { ActivitySessionDetailsHealthBenefitsCard } from './biometrics/ActivitySessionDetailsHealthBenefitsCard';
export { ActivitySessionDetailsHeartRateChart } from './biometrics/ActivitySessionDetailsHeartRateChart';
export { ActivitySessionOverview } from './biometrics/ActivitySessionOverview';

// Changing a workout.
export { getActivityValues } from './biometrics/getActivityValues';
export { useSessionChanges } from './biometrics/useSessionChanges';

// Camera workouts and programs.
export { ActivitySessionDropdownCard } from './camera-workout/ActivitySessionDropdownCard';
export { ActivitySessionInteractiveWorkout } from './camera-workout/ActivitySessionInteractiveWorkout';
export { ActivitySessionLabWorkout } from './camera-workout/ActivitySessionLabWorkout';
export {
  ActivityVideoPlayer,
  type VideoPlaceholderProps,
} from './camera-workout/ActivityVideoPlayer';
export {
  createExerciseItems,
  openExercise,
  type ExerciseItem,
} from './camera-workout/exerciseItems';
export {
  getInteractiveWorkoutFrameAssets,
  getInteractiveWorkoutVideos,
  type ExerciseFrames,
  type ExerciseVideos,
} from './camera-workout/exerciseMedia';
export { InteractiveWorkoutOverview } from './camera-workout/InteractiveWorkoutOverview';
export { logActivitySessionDetailsPageLatency } from './camera-workout/logActivitySessionDetailsPageLatency';
