// Nothing here draws, and nothing asks the fitness plan: its own code reads the scans.
export {
  createVbcPageMetrics,
  getLatestTrackingId,
  getTrackingId,
  sendVbcUserInteractionEvent,
  vbcLogEvent,
  vbcMetricsRecorder,
  type VbcUserInteraction,
} from './analytics';
export { getCloudStorageOptInSetting, setCloudStorageOptInSetting } from './cloudStorageOptIn';
export { fetchRemoteConfig, type RivuzeVbcConfiguration } from './configuration';
export {
  compareFrameAssets,
  DataPlatformAssetDescriptors,
  ImageOrientationMapping,
  isFrameImageAsset,
  type AssetDescriptor,
  type ExtractedFrame,
  type FrameOrientation,
  type PhotoView,
} from './frames';
export { gridIncrements } from './gridIncrements';
export { mockSimulatorCameraMetadata } from './mockSimulatorCameraMetadata';
export {
  goToSettingsPage,
  hasPermission,
  promptForPermission,
  type VbcPermission,
} from './permissions';
export { getRivuzeProfile, type RivuzeProfile, type ScanUserMetadata } from './profile';
export { createVbcDataSource, getWhitelistedVbcFeatures, type VbcDataSource } from './sources';
export { createTimer, Eventable, promiseWithTimeout, type CountdownTimer } from './timing';
