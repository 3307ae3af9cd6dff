/*
 * Shows a toast when device selection couldn't be opened. `navigateToDeviceSelection` imports this
 * code after such a failure, so a normal start doesn't load it.
 */
import { toastApi } from '#ui/toasts';

import { getString } from './strings';

const TOAST_ID = 'oobe_reset_device_error_toast';

export function showResetFailure(): void {
  toastApi.showToast(
    {
      toastID: TOAST_ID,
      toastCategory: 'oobe',
      toastType: 'default',
      text: getString('disconnected_orvel_solvy_error_toast'),
    },
    {
      notificationDomain: 'Platform',
      notificationCategory: 'oobe',
      notificationContentId: TOAST_ID,
    },
  );
}
