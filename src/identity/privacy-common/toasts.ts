import { createNetworkErrorToast } from '#identity/verification';
import { toastApi, type ToastType } from '#ui/toasts';
import { selectLocaleStringForMireoLite } from '#ui/tokens';

import { getString } from './strings';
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
  getText() {
    const text = getString('add_claim_network_error');
    return selectLocaleStringForMireoLite(text, text.toLocaleUpperCase());
  },
});
