import { getErrorCode } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { getString } from '../strings';
import { isNetworkError } from './presentLoginFlow';

export function showSignOutFailure(failure: unknown): void {
  const isOffline = isNetworkError(getErrorCode(failure));
  toastApi.showToast({
    toastCategory: 'settings',
    toastID: 'logging_out_error_toast',
    toastType: 'error',
    text: getString(isOffline ? 'logging_out_network_error' : 'logging_out_error'),
  });
}
