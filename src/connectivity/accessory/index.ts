export {
  addConnectivityEventListener,
  Connectivity,
  FeatureList,
  getBooleanState,
  getIntState,
  setBooleanState,
  setIntState,
  type Accessory,
  type ConnectivityEvent,
  type DeviceInformation,
  type FirmwareInformation,
} from '#native';

export {
  isBandDeviceType,
  mapDeviceType,
  OrvelBandDeviceType,
  OrvelDevice3Type,
  OrvelDeviceName,
  OrvelSolvyDeviceType,
  OrvelVistelDeviceType,
} from './deviceTypes';
export {
  isAudioCaptureNotPossibleBecauseOfReason,
  isAudioCapturePossible,
  listenToMicStatus,
} from './microphone';
export { deregisterDevice, setStoredAccessory, unpairStoredAccessory } from './pairing';

// What the phone stores about the band.
export { getLastConnectionTime, setLastConnectionTime } from './stored/lastConnectionTime';
export {
  getContinuationToken,
  getLastStoredAccessorySyncIso,
  setContinuationToken,
} from './stored/pipelineValues';
export { removeAllStoredAccessoryData } from './stored/removeAllStoredAccessoryData';
export { restoreStoredAccessory } from './stored/restoreStoredAccessory';
export {
  hasUserSkippedStoredAccessoryPairing,
  removeHasUserSkippedStoredAccessoryPairing,
  setHasUserSkippedStoredAccessoryPairing,
} from './stored/skippedPairing';
export {
  addAccessoryStorageObserver,
  getStoredAccessory,
  isStoredAccessory,
  removeStoredAccessory,
  type AccessoryStorageObserver,
} from './stored/storedAccessory';
export {
  getStoredAccessoryDeviceInformation,
  getStoredAccessoryFirmwareInformation,
  removeStoredAccessoryDeviceInforamtion,
  removeStoredAccessoryFirmwareInformation,
  setStoredAccessoryDeviceInformation,
  setStoredAccessoryFirmwareInformation,
} from './stored/storedInformation';

// The band's connection.
export {
  getAccessoryStatusAndUpdateStatum,
  getConnectedAccessory,
  setStoredAccessoryStatus,
} from './session/accessoryStatus';
export { KeyExchange } from './session/KeyExchange';
export {
  sessionStatusToHealth,
  unhealthyReasons,
  type SessionHealth,
} from './session/SessionHealth';
export {
  addSessionHealthObserver,
  getStoredSessionHealth,
  setStoredSessionHealth,
} from './session/storedSessionHealth';
export { useSessionHealth } from './session/useSessionHealth';

// What the band needs from the phone.
export {
  findBluetoothPermissions,
  LEGACY_BLUETOOTH_PERMISSIONS,
  permissionsGrantedForBluetooth,
  requestBluetoothPermissions,
} from './phone/bluetoothPermissions';
export { ThirdPartyHealthDataModule } from './phone/ThirdPartyHealthDataModule';
