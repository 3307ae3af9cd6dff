export { braskSessionManager, RunningSession } from './braskSessionManager';
export { isPassingRefusal, isRefusal, StartedExercise } from './orchestrator';
export { uploadExerciseMetadata } from './uploadMetadata';
