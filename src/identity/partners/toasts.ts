import { toastApi, type ToastType } from '#ui/toasts';

import { getString } from './strings';

export function showToast(toastType: ToastType, toastID: string, text: string): void {
  toastApi.showToast({ toastCategory: 'privacy', toastType, toastID, text });
}

export function showErrorToast(): void {
  showToast('error', 'third-party-error-toast', getString('third_party_error'));
}
