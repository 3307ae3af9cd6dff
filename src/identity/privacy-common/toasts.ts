import { createNetworkErrorToast } from '#identity/verification';
import { commonStrings, inCapitals } from '#ui/strings';
import { toastApi, type ToastType } from '#ui/toasts';

import { addClaimAnalytics } from './telemetry/addClaimAnalytics';

const toastCategory = 'privacy';

export function showToast(
  toastType: ToastType,
  toastID: string,
  text: string,
  error?: unknown,
): void {
  toastApi.showToast({ toastCategory, toastID, toastType, text, error });
}

export const showNetworkErrorToast = createNetworkErrorToast({
  toastID: 'virno_ac__network_error_toast',
  toastCategory,
  onShow: addClaimAnalytics.trackNetowrkErrorToastShown,
  getText: () => inCapitals(commonStrings.getString('no_internet_connection')),
});
