export { combineHiLo } from './hiLo';
export { deleteRefused, ensureNothingRefused } from './uploader/refusedBatches';
export { startBandDataUpload } from './uploader/startBandDataUpload';
