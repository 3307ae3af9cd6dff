export { forgetBand } from './forgetBand';
export { deregisterDevice } from './deregisterDevice';
export { finishBandRemoval, removeStoredBandForSignOut } from './removeStoredBand';
export { holdWaitingRemovals, removeDeviceOnNetworkConnected } from './sheet/removeAsConfirmed';
export { RivuzeDeregisterBottomSheet } from './sheet/RivuzeDeregisterBottomSheet';
export { UnsyncedBandNotice } from './sheet/UnsyncedBandNotice';

// For a family of devices.
export { registerBluetoothDeregistrationApiProvider } from './bluetoothDeregistrationApi';
export { registerDeregistrationApi, type DeregistrationApi } from './deregistrationProvider';
export { DeviceApiError } from './DeviceApiError';

export { addResetAccessoryHandler, resetAccessoryAndDeregisterDevice } from './resetAccessory';
export {
  clearUserPairedOrvelSolvy,
  hasUserPairedOrvelSolvy,
  saveUserPairedOrvelSolvy,
} from './userPairedOrvelSolvy';
