import { IcoDoneWhite, IcoWifiOffWhite } from '#ui/icons';
import { type Toast, toastApi, type ToastType } from '#ui/toasts';

import { getString, type ProgramsStringKey } from './strings';

function showToast(
  toastType: ToastType,
  key: ProgramsStringKey,
  toastID: string,
  more: Pick<Toast, 'icon' | 'error'> = {},
) {
  const text = getString(key);
  toastApi.showToast({ toastCategory: 'programs', toastType, toastID, text, ...more });
}

export function sendToast(key: ProgramsStringKey, toastId: string): void {
  const isOffline = key === 'ridez_no_internet_try_again';
  showToast('default', key, toastId, isOffline ? { icon: IcoWifiOffWhite } : {});
}

export function sendSuccessToast(key: ProgramsStringKey, toastId: string): void {
  showToast('success', key, toastId, { icon: IcoDoneWhite });
}

export function sendErrorToast(key: ProgramsStringKey, toastId: string, error?: unknown): void {
  showToast('error', key, toastId, { error });
}
