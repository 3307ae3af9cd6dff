/*
 * Shows this domain's toasts, with one notification domain for the general ones and the network
 * error.
 */
import { createNetworkErrorToast } from '#identity/verification';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { inCapitals } from '#ui/strings';
import { toastApi, type ToastType } from '#ui/toasts';

import { getString } from './strings';

const notificationDomain = 'Privacy';

/**
 * The id names the toast and also its notification content.
 */
export function showPrivacyToast(toastType: ToastType, toastID: string, text: string): void {
  toastApi.showToast(
    { toastCategory: 'privacy', toastID, toastType, text },
    { notificationCategory: 'privacy', notificationContentId: toastID, notificationDomain },
  );
}

export const showNetworkErrorToast = createNetworkErrorToast({
  toastID: 'privacy_network_error_toast',
  toastCategory: 'settings',
  notificationDomain,
  // As a function, this looks the text up when it's called and not when the module loads.
  getText: () => inCapitals(getString('oobe_network_error')),
  onShow: () => sendAppDomainLogEvent('privacy__network_error_toast_shown'),
});
