export { combineHiLo } from './hiLo';
export { keepWhatBandWouldLose } from './uploader/leavingBand';
export { deleteRefused } from './uploader/refusedBatches';
export { ensureNothingRefused, startBandDataUpload } from './uploader/startBandDataUpload';
