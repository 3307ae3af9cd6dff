import type { PageHandle } from '#core/navigation';
import { isClientNetworkError } from '#identity/verification';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { UserLockoutException } from '#platform/persons';
import { describeError, Log } from '#platform/utilities';

import { showErrorToast, showNetworkErrorToast } from '../toasts';
import { goToLockout } from './moves';

const REPORTS = {
  initiatePrivacyVerification: {
    event: 'pg_pd__sign_in_error',
    toastId: 'privacy_sign_in_error_toast',
  },
  skipPrivacyVerification: {
    event: 'privacy_skip_otp_error_shown',
    toastId: 'privacy_skip_otp_error_toast',
  },
} as const;

/**
 * Explains a failure to the person. Failures other than the network's and a lockout are thrown
 * again.
 */
export async function handleStepFailure(
  operation: keyof typeof REPORTS,
  error: unknown,
  fromPageName: string,
  page: PageHandle,
): Promise<void> {
  if (isClientNetworkError(error)) {
    showNetworkErrorToast();
  } else if (error instanceof UserLockoutException) {
    sendAppDomainLogEvent('pg_pd__user_lockout_error');
    await goToLockout(fromPageName, page);
  } else {
    const text = describeError(error);
    Log.error('PrivacyNavigatorCloudLogs', `Caught unexpected exception in ${operation}: ${text}`);
    sendAppDomainLogEvent(REPORTS[operation].event, { error: text });
    showErrorToast(REPORTS[operation].toastId);
    throw error;
  }
}
