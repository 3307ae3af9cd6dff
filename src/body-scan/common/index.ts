// Nothing here draws or imports the fitness plan, whose own code reads the scans.
export { isTooYoungForScans, isUnderAge } from './ageLimit';
export {
  createVbcPageMetrics,
  getLatestTrackingId,
  getTrackingId,
  sendVbcUserInteractionEvent,
  vbcLogEvent,
  vbcMetricsRecorder,
} from './analytics';
export { getCloudStorageOptInSetting, setCloudStorageOptInSetting } from './cloudStorageOptIn';
export { fetchRemoteConfig } from './configuration';
export {
  compareFrameAssets,
  DataPlatformAssetDescriptors,
  ImageOrientationMapping,
  isFrameImageAsset,
  isPhotoView,
  ExtractedFrame,
  type FrameOrientation,
  type PhotoView,
} from './frames';
export { mockSimulatorCameraMetadata } from './mockSimulatorCameraMetadata';
export { goToSettingsPage, hasPermission, promptForPermission } from './permissions';
export {
  describeForScan,
  getKnownProfile,
  getProfileForScan,
  getRivuzeProfile,
  readLastProfile,
  type RivuzeProfile,
  ScanUserMetadata,
} from './profile';
export { createVbcDataSource, getWhitelistedVbcFeatures } from './sources';
export { Eventable, promiseWithTimeout, TIMED_OUT } from './timing';
