// What comes of a conversation: it is stored in the service, or deleted everywhere.

export { deleteSessionById } from './deleteSession';
export { deleteToneFromDevice, prepareForToneDeletion, settleUnfinishedDeletion } from './deletion';
export { handleTelvoUpload } from './handleTelvoUpload';
