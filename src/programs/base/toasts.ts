import { IcoDoneWhite, IcoWifiOffWhite, type Icon } from '#ui/icons';
import { toastApi, type ToastType } from '#ui/toasts';

import { getString, type ProgramsStringKey } from './strings';

function showToast(toastType: ToastType, key: ProgramsStringKey, toastID: string, icon?: Icon) {
  toastApi.showToast({ toastCategory: 'programs', toastType, toastID, text: getString(key), icon });
}

export function sendToast(key: ProgramsStringKey, toastId: string): void {
  const isOffline = key === 'ridez_no_internet_try_again';
  showToast('default', key, toastId, isOffline ? IcoWifiOffWhite : undefined);
}

export function sendSuccessToast(key: ProgramsStringKey, toastId: string): void {
  showToast('success', key, toastId, IcoDoneWhite);
}

export function sendErrorToast(key: ProgramsStringKey, toastId: string): void {
  showToast('error', key, toastId);
}
