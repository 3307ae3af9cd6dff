import { createNetworkErrorToast } from '#identity/verification';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { getString } from './strings';

const CATEGORY = 'oobe';
const DOMAIN = 'Privacy';

const ERROR_TEXTS = {
  privacy_sign_in_error_toast: 'profile_sign_in_error_message',
  privacy_skip_otp_error_toast: 'profile_skip_otp_error_message',
  privacy_sign_up_error_toast: 'profile_sign_in_error_message',
  privacy_unreachable_claim_toast: 'profile_sign_up_invalid_claim_after_locking',
} as const;

export type ErrorToastId = keyof typeof ERROR_TEXTS;

export function showErrorToast(toastID: ErrorToastId): void {
  toastApi.showToast(
    { toastID, toastCategory: CATEGORY, toastType: 'error', text: getString(ERROR_TEXTS[toastID]) },
    { notificationDomain: DOMAIN, notificationCategory: CATEGORY, notificationContentId: toastID },
  );
}

export const showNetworkErrorToast = createNetworkErrorToast({
  toastID: 'privacy_network_error_toast',
  toastCategory: CATEGORY,
  notificationDomain: DOMAIN,
  getText: () => commonStrings.getString('no_internet_connection'),
  onShow: () => sendAppDomainLogEvent('privacy__network_error_toast_shown'),
});
