export { forgetBand } from './forgetBand';
export { deregisterDevice } from './deregisterDevice';
export { finishBandRemoval, removeStoredBandForSignOut } from './removeStoredBand';
export { holdWaitingRemovals, removeDeviceOnNetworkConnected } from './sheet/removeAsConfirmed';
export { RivuzeDeregisterBottomSheet } from './sheet/RivuzeDeregisterBottomSheet';
export { UnsyncedBandNotice } from './sheet/UnsyncedBandNotice';

// Functions to register how a type of device is removed.
export { registerBluetoothDeregistrationApiProvider } from './bluetoothDeregistrationApi';
export { registerDeregistrationApi, type DeregistrationApi } from './deregistrationProvider';
export { DeviceApiError } from './DeviceApiError';

export { addResetAccessoryHandler, resetAccessoryAndDeregisterDevice } from './resetAccessory';
export {
  clearUserPairedOrvelSolvy,
  hasUserPairedOrvelSolvy,
  saveUserPairedOrvelSolvy,
} from './userPairedOrvelSolvy';
