import { toastApi, type ToastType } from '#ui/toasts';

import { getString } from './strings';

export function showToast(
  toastType: ToastType,
  toastID: string,
  text: string,
  error?: unknown,
): void {
  toastApi.showToast({ toastCategory: 'privacy', toastType, toastID, text, error });
}

export function showErrorToast(error?: unknown): void {
  showToast('error', 'third-party-error-toast', getString('third_party_error'), error);
}
