import { IcoWifiOffWhite } from '#ui/icons';
import { toastApi, type Toast } from '#ui/toasts';

import { braskLocalization, type BraskStringKey } from '../strings';

function show(key: BraskStringKey, toast: Pick<Toast, 'toastType' | 'icon' | 'error'>) {
  // Two failures of the same kind are told once.
  if (toastApi.get().toast.some(({ toastID }) => toastID === key)) return;
  toastApi.showToast({
    toastID: key,
    toastCategory: 'movement',
    text: braskLocalization.getString(key),
    ...toast,
  });
}

export const showErrorToast = (key: BraskStringKey, error?: unknown) =>
  show(key, { toastType: 'error', error });

/** Nothing has gone wrong. */
export const showInfoToast = (key: BraskStringKey) => show(key, { toastType: 'default' });

/** For what needs the network, and didn't get it. */
export const showNetworkErrorToast = () =>
  show('movement_no_internet', { toastType: 'error', icon: IcoWifiOffWhite });

/** A set of corrective exercises was done to its end. */
export const showGoalCompletedToast = () => show('movement_session_done', { toastType: 'success' });
