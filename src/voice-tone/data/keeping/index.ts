// Uploading conversations to the service, and deleting them everywhere.

export { deleteSessionById } from './deleteSession';
export { deleteToneFromDevice, prepareForToneDeletion, settleUnfinishedDeletion } from './deletion';
export { handleTelvoUpload } from './handleTelvoUpload';
