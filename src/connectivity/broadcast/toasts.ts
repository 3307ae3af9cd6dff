/*
 * Builds the broadcast's toasts once, when the module loads, so their texts are looked up at that
 * moment and not on each showing.
 */
import type { Toast } from '#ui/toasts';

import { getString, type StringKey } from './strings';

/**
 * The string key is also the toast's ID, so two failures with different texts have different IDs.
 */
function failure(key: StringKey): Toast {
  return { toastID: key, toastCategory: 'settings', toastType: 'error', text: getString(key) };
}

export const setFailedBluetoothOffToastProps = failure('ble_error_bluetooth_off');
/** This toast also shows when adding or forgetting devices fails. */
export const setFailedEnableNoBandConnectionToastProps = failure('ble_error_enable_no_band');
export const setFailedDisableNoBandConnectionToastProps = failure('ble_error_disable_no_band');
export const setFailedEnableToastProps = failure('ble_error_enable');
export const setFailedDisableToastProps = failure('ble_error_disable');
export const setFailedForgetDeviceToastProps = failure('ble_error_forget_devices');

/**
 * Written out because `failure` would make it an error.
 */
export const devicesForgottenToastProps: Toast = {
  toastID: 'ble_devices_forgotten',
  toastCategory: 'settings',
  toastType: 'success',
  text: getString('ble_devices_forgotten'),
};
