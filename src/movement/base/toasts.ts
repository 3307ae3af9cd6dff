import { isKnownToBeOffline } from '#platform/utilities';
import { IcoWifiOffWhite } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { toastApi, type Toast } from '#ui/toasts';

import { braskLocalization, type BraskStringKey } from '../strings';

function showOnce(toast: Omit<Toast, 'toastCategory'>) {
  // Two failures of the same kind show one toast.
  if (toastApi.get().toast.some(({ toastID }) => toastID === toast.toastID)) return;
  toastApi.showToast({ toastCategory: 'movement', ...toast });
}

const show = (key: BraskStringKey, toast: Pick<Toast, 'toastType' | 'error'>) =>
  showOnce({ toastID: key, text: braskLocalization.getString(key), ...toast });

export const showErrorToast = (key: BraskStringKey, error?: unknown) =>
  show(key, { toastType: 'error', error });

/** A toast for news that isn't a failure. */
export const showInfoToast = (key: BraskStringKey) => show(key, { toastType: 'default' });

/** A toast for actions that need a network when there is none. */
export const showNetworkErrorToast = () =>
  showOnce({
    toastID: 'movement_no_internet',
    toastType: 'error',
    icon: IcoWifiOffWhite,
    text: commonStrings.getString('failure_offline'),
  });

/** A toast for a failure that may be due to a missing network. */
export async function showFailureToast(key: BraskStringKey, error?: unknown): Promise<void> {
  if (await isKnownToBeOffline()) showNetworkErrorToast();
  else showErrorToast(key, error);
}

/** A toast for a set of corrective exercises that was done to its end. */
export const showGoalCompletedToast = () => show('movement_session_done', { toastType: 'success' });
