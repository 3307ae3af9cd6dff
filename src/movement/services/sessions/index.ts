export { chunksMergeRequestWithRetry, fetchCloudStorageCredentials } from './storageCredentials';
export {
  braskSessionManager,
  type SessionState,
  type StartedExercise,
} from './braskSessionManager';
