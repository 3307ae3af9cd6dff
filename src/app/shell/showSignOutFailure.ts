import { SlowLogOutError } from '#platform/authentication';
import { getErrorCode } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { getString } from '../strings';
import { isNetworkError } from './presentLoginFlow';

function describe(failure: unknown) {
  if (failure instanceof SlowLogOutError) return 'logging_out_slow';
  return isNetworkError(getErrorCode(failure)) ? 'logging_out_network_error' : 'logging_out_error';
}

export function showSignOutFailure(failure: unknown): void {
  const text = describe(failure);
  toastApi.showToast({
    toastCategory: 'settings',
    toastID: 'logging_out_error_toast',
    toastType: text === 'logging_out_slow' ? 'default' : 'error',
    text: getString(text),
    error: failure,
  });
}
