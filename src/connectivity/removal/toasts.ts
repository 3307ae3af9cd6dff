import { appLocalization, commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

function show(
  toastType: 'default' | 'error',
  toastCategory: string,
  toastID: string,
  text: string,
) {
  toastApi.showToast(
    { toastCategory, toastID, toastType, text },
    {
      notificationCategory: toastCategory,
      notificationContentId: toastID,
      notificationDomain: 'Platform',
    },
  );
}

export function renderDeregisterNoNetworkErrorToast(
  text = appLocalization.getString('rivuze_deregister_network_error_toast'),
): void {
  show('error', 'no internet', 'deregister_no_internet_connection_error_toast', text);
}

export function renderGeneralDeregistrationErrorToast(deviceName: string): void {
  const text = commonStrings.getString('settings_remove_device_error_toast', {
    two_word_device_name: deviceName,
  });
  show('error', 'deregistration', 'remove_device_deregistration_error_toast', text);
}

export function renderSlowDeregistrationToast(deviceName: string): void {
  const text = commonStrings.getString('settings_remove_device_slow_toast', {
    two_word_device_name: deviceName,
  });
  show('default', 'deregistration', 'remove_device_deregistration_slow_toast', text);
}
