import { rivuzeLifecycleManager } from '#core/lifecycle';
import { Authentication, mapErrorCode } from '#platform/authentication';
import { platformMetricRecorder } from '#platform/metrics';
import { createLogger, getErrorCode } from '#platform/utilities';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { getString } from '../strings';

class UserCancelledError extends Error {
  override name = 'USER_CANCELLED';

  constructor(message = 'USER_CANCELLED') {
    super(message);
  }
}

export class NetworkError extends Error {
  override name = 'NETWORK_ERROR';

  constructor(message = 'NETWORK_ERROR') {
    super(message);
  }
}

const log = createLogger('AuthenticationLoginError');

const isUserCancelError = (code: unknown) => mapErrorCode(code) === 'USER_CANCELLED';
export const isNetworkError = (code: unknown) => mapErrorCode(code) === 'NETWORK_ERROR';

function reportFailure(failure: unknown): never {
  const code = getErrorCode(failure);
  if (isUserCancelError(code)) {
    log.error(`User cancelled the login flow: ${code}`);
    throw new UserCancelledError();
  }

  platformMetricRecorder.recordError('Authentication.Login', failure);
  if (isNetworkError(code)) {
    log.error(`Encountered network error: ${code}`);
    throw new NetworkError();
  }

  log.error(`Encountered error logging in with error code: ${code}`);
  toastApi.showToast({
    toastCategory: 'oobe',
    toastID: 'launch_page_network_error_toast',
    toastType: 'error',
    text: describeFailure(failure, getString('launch_page_login_error')),
  });
  throw failure;
}

/**
 * Opens the phone's sign-in page. Rejects with `UserCancelledError`, `NetworkError`, or the
 * original error, for which a toast has been shown.
 */
export async function presentLoginFlow(): Promise<void> {
  if (rivuzeLifecycleManager.getCurrentState() !== 'loginStart') {
    rivuzeLifecycleManager.notifyLoginStart();
  }
  await Authentication.logIn().catch(reportFailure);
}
