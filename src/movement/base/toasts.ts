import { isKnownToBeOffline } from '#platform/utilities';
import { IcoWifiOffWhite } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { toastApi, type Toast } from '#ui/toasts';

import { braskLocalization, type BraskStringKey } from '../strings';

function showOnce(toast: Omit<Toast, 'toastCategory'>) {
  // Two failures of the same kind are told once.
  if (toastApi.get().toast.some(({ toastID }) => toastID === toast.toastID)) return;
  toastApi.showToast({ toastCategory: 'movement', ...toast });
}

const show = (key: BraskStringKey, toast: Pick<Toast, 'toastType' | 'error'>) =>
  showOnce({ toastID: key, text: braskLocalization.getString(key), ...toast });

export const showErrorToast = (key: BraskStringKey, error?: unknown) =>
  show(key, { toastType: 'error', error });

/** Nothing has gone wrong. */
export const showInfoToast = (key: BraskStringKey) => show(key, { toastType: 'default' });

/** For what needs the network, and didn't get it. */
export const showNetworkErrorToast = () =>
  showOnce({
    toastID: 'movement_no_internet',
    toastType: 'error',
    icon: IcoWifiOffWhite,
    text: commonStrings.getString('failure_offline'),
  });

/** For what may have failed for want of the network. */
export async function showFailureToast(key: BraskStringKey, error?: unknown): Promise<void> {
  if (await isKnownToBeOffline()) showNetworkErrorToast();
  else showErrorToast(key, error);
}

/** A set of corrective exercises was done to its end. */
export const showGoalCompletedToast = () => show('movement_session_done', { toastType: 'success' });
