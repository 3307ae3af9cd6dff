export { openStorage, type Storage } from './openStorage';
export { persist } from './persist';
export { chunksMergeRequestWithRetry, fetchCloudStorageCredentials } from './storageCredentials';
