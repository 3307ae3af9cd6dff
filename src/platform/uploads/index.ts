export { createUploads, sendAroundDeletions, withoutUploads } from './createUploads';
export { deleteOnPhone, finishDeletion } from './deletionParts';
export { findLastDeletion } from './lastDeletion';
