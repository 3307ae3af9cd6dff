export {
  commonAccessoryReset,
  commonAccessorySetAudioCaptureOngoing,
  commonAccessorySetAudioCapturePossible,
  commonAccessorySetCapabilities,
  commonAccessorySetDeviceInformation,
  commonAccessorySetFirmwareInformation,
  commonAccessorySetFirmwareUpdateStatus,
  commonAccessorySetMicStatus,
  commonAccessorySetStatus,
  commonSetAccessory,
} from './common/accessory';
export {
  commonAuthSetFeatureStage,
  commonAuthSetIsLoggingIn,
  commonAuthSetIsLoggingOut,
  commonAuthSetLogInError,
  commonAuthSetLoggedIn,
  commonAuthSetLoggedOut,
} from './common/authentication';
export { updateBandNotificationSetting } from './common/bandNotificationSettings';
export type {
  AccessoryCapabilities,
  AccessoryState,
  AllowAppUsage,
  AuthenticationState,
  BandNotificationSetting,
  BandNotificationSettingsState,
  CapabilitySupport,
  CommonInitState,
  FirmwareUpdateStatus,
  FullPageModalInitState,
  FullPageModalReason,
  LogInStatus,
  MicStatus,
  NotificationSettingsState,
  StagedOobeState,
  StagedUserProfile,
  StoredAccessoryStatus,
  TELVOState,
  TELVOSyncInformation,
} from './common/CommonInitState';
export { commonInit, commonManifestStore } from './common/commonManifestStore';
export { toggleFullPageModalAction } from './common/fullPageModal';
export {
  batteryChargedNotificationChanged,
  completedActivitySessionNotificationChanged,
  featureDiscoveryNotificationChanged,
  lowBatteryNotificationChanged,
  sedentaryTimeRemainingLowNotificationChanged,
} from './common/notificationSettings';
export { commonStagedOobeUpdateProfile } from './common/stagedOobe';
export { commonSetTELVOSyncInformation } from './common/telvo';
export { createSliceReducer, type ActionHandlers, type ActionOf } from './createSliceReducer';
export { RivuzeStoreProvider } from './RivuzeStoreProvider';
export type {
  DomainActionCreators,
  DomainSlices,
  RootDomainState,
  StoreRegistry,
} from './RootDomainState';
export {
  dispatch,
  getActionCreators,
  getState,
  initializeStatumFromManifests,
  subscribe,
  type AsyncAction,
} from './store';
export { useStoreSelector } from './useStoreSelector';
