import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

function showError(toastCategory: string, toastID: string, text: string) {
  toastApi.showToast(
    { toastCategory, toastID, toastType: 'error', text },
    {
      notificationCategory: toastCategory,
      notificationContentId: toastID,
      notificationDomain: 'Platform',
    },
  );
}

export function renderDeregisterNoNetworkErrorToast(text: string): void {
  showError('no internet', 'deregister_no_internet_connection_error_toast', text);
}

export function renderGeneralDeregistrationErrorToast(deviceName: string): void {
  const text = commonStrings.getString('settings_remove_device_error_toast', {
    two_word_device_name: deviceName,
  });
  showError('deregistration', 'remove_device_deregistration_error_toast', text);
}
