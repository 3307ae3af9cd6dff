export { combineHiLo } from './hiLo';
export { startBandDataUpload } from './uploader/startBandDataUpload';
