import { createNetworkErrorToast } from '#identity/verification';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { getString } from './strings';

const toastCategory = 'settings';

export const claimToasts = {
  networkError: createNetworkErrorToast({
    toastID: 'claim_edit_network_error_toast',
    toastCategory,
    getText: () => commonStrings.getString('no_internet_connection'),
  }),

  unhandledError(error: unknown) {
    const text = getString('settings_edit_claim_unhandled_error');
    const toastID = 'claim_edit_unhandled_error_toast';
    toastApi.showToast({ toastID, toastCategory, toastType: 'error', text, error });
  },

  verified(text: string) {
    const toastID = 'claim_edit_verified_toast';
    toastApi.showToast({ toastID, toastCategory, toastType: 'success', text });
  },
};
