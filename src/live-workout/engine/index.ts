export type {
  LiveWorkoutOperationResult,
  LiveWorkoutSession,
  LiveWorkoutTime,
  LiveWorkoutUpdate,
} from './LiveWorkout';

// Running a workout.
export type { LiveWorkoutDataUpdate, LiveWorkoutStateUpdate } from './LiveWorkoutApiManager';
export { discardLiveWorkout } from './discardLiveWorkout';
export { singletonLiveWorkoutApiManager } from './singletonLiveWorkoutApiManager';
export { singletonLiveWorkoutUpdater } from './singletonLiveWorkoutUpdater';
export { useLiveWorkoutSession } from './heldSession';
export { liveWorkoutDurations } from './durations';

// The stored workout.
export { LIVE_WORKOUT_WORKFLOW_KEY } from './stored/keys';
export { getOngoingLiveWorkoutScore, getOngoingLiveWorkoutType } from './stored/readOngoing';
export { isLiveWorkoutNoScoreSession } from './stored/sessionRules';
export { liveWorkoutTimerDurationFormatter } from './stored/liveWorkoutTimerDurationFormatter';

// The workouts that wait for the service.
export { changeWaitingType, endWaitingRecord } from './service/changeWaitingRecord';
export { deleteWaitingWorkout } from './deleteWaitingWorkout';
export { sendWaitingWorkouts } from './sendWaitingWorkouts';
export { whenWorkoutStored } from './whenWorkoutStored';

// Functions for the manifest.
export { untilNoWorkoutRuns } from './untilNoWorkoutRuns';
export {
  deleteLiveWorkouts,
  initializeLiveWorkoutOnMainExperience,
  leaveLiveWorkout,
} from './start';
