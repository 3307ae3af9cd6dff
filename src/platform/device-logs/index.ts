export { requestRosselDeviceLog } from './bandLog';
export {
  createDETUploadUrl,
  DETDeviceType,
  DETDeviceTypeName,
  RivuzeLogContentType,
} from './logUploadService';
export { initializeDeviceLogsUploadRetryManager } from './retryManager';
export { uploadDeviceLogs } from './uploadDeviceLogs';
