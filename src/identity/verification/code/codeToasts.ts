/*
 * Builds the toasts of the code entry. Apart from the offline toast, which has its own builder and
 * may call a hook, they are made by `toast`, which returns a function that shows the toast when
 * called. The IDs tell them apart, also in tests.
 */
import type { StringKeyOf } from '#ui/strings';
import { commonStrings, inCapitals } from '#ui/strings';
import { toastApi, type ToastType } from '#ui/toasts';

import { createNetworkErrorToast } from '../failures/createNetworkErrorToast';
import { getString, type otpLocalization } from '../strings';

const CATEGORY = 'otp';
const DOMAIN = 'Identity';

const showOfflineToast = createNetworkErrorToast({
  toastID: 'claim_verification_network_error_toast',
  toastCategory: CATEGORY,
  notificationDomain: DOMAIN,
  getText: () => inCapitals(commonStrings.getString('no_internet_connection')),
});

/**
 * The hook runs before the toast, so if it throws, no toast is shown.
 */
export function showNetworkErrorToast(error: unknown, hook?: (error: unknown) => void): void {
  hook?.(error);
  showOfflineToast();
}

function toast(
  toastType: ToastType,
  toastID: string,
  key: StringKeyOf<typeof otpLocalization.getString>,
) {
  // The text is looked up when the toast is shown, not when this module loads.
  return () =>
    toastApi.showToast(
      { toastID, toastCategory: CATEGORY, toastType, text: getString(key) },
      {
        notificationDomain: DOMAIN,
        notificationCategory: CATEGORY,
        notificationContentId: toastID,
      },
    );
}

/**
 * The first two share one text, but have separate IDs so that the causes can be told apart.
 */
export const codeToasts = {
  signUpExpired: toast(
    'error',
    'claim_verification_user_sign_up_expired_error_toast',
    'otp_verification_session_expired_error',
  ),
  userNotFound: toast(
    'error',
    'claim_verification_user_not_found_error_toast',
    'otp_verification_session_expired_error',
  ),
  newCodeSent: toast('success', 'claim_verification_new_code_toast', 'otp_new_code_sent'),
  newCodeFailed: toast('error', 'claim_verification_new_code_error_toast', 'otp_new_code_error'),
};
