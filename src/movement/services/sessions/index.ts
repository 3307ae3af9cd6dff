export { braskSessionManager, RunningSession } from './braskSessionManager';
export { isPassingRefusal, isRefusal, StartedExercise } from './orchestrator';
export { uploadMetadata as uploadExerciseMetadata } from './uploadMetadata';
