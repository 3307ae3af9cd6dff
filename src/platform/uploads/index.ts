export { createUploads, sendAroundDeletions, withoutUploads } from './createUploads';
export { findLastDeletion } from './lastDeletion';
