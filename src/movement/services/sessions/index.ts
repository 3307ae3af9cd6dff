export { chunksMergeRequestWithRetry, fetchCloudStorageCredentials } from './storageCredentials';
export { braskSessionManager } from './braskSessionManager';
export type { SessionState, StartedExercise } from './orchestrator';
