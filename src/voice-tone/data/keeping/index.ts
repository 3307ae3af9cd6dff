// What comes of a conversation: it is stored in the service, or deleted everywhere.

export {
  deleteSessionById,
  deleteToneFromDevice,
  eraseAllLocalData,
  eraseHistoricalLocalData,
  prepareForToneDeletion,
  settleUnfinishedDeletion,
} from './deletion';
export { handleTelvoUpload } from './upload';
