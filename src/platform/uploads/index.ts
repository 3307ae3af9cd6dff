export {
  createUploads,
  DataDeletedError,
  sendAroundDeletions,
  withoutUploads,
} from './createUploads';
export { deleteOnPhone, finishDeletion } from './deletionParts';
export { findLastDeletion } from './lastDeletion';
