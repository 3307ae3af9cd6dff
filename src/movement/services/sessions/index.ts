export { braskSessionManager, RunningSession } from './braskSessionManager';
export { isRefusal, StartedExercise } from './orchestrator';
export { uploadMetadata as uploadExerciseMetadata } from './uploadMetadata';
