import { IcoDoneWhite, IcoWifiOffWhite } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { type Toast, toastApi } from '#ui/toasts';

import { getString, type ProgramsStringKey } from './strings';

const showToast = (toast: Omit<Toast, 'toastCategory'>) =>
  toastApi.showToast({ toastCategory: 'programs', ...toast });

/** Says that the phone is offline, instead of doing something that needs a network. */
export function sendOfflineToast(toastID: string): void {
  const text = commonStrings.getString('failure_offline');
  showToast({ toastType: 'default', toastID, text, icon: IcoWifiOffWhite });
}

export function sendSuccessToast(key: ProgramsStringKey, toastID: string): void {
  showToast({ toastType: 'success', toastID, text: getString(key), icon: IcoDoneWhite });
}

export function sendErrorToast(key: ProgramsStringKey, toastID: string, error?: unknown): void {
  showToast({ toastType: 'error', toastID, text: getString(key), error });
}
