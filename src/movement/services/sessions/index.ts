export { braskSessionManager, RunningSession } from './braskSessionManager';
export { isRefusal, StartedExercise } from './orchestrator';
export { uploadExerciseMetadata } from './uploadMetadata';
