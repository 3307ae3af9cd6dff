import { PersonChangedError } from '#platform/authentication';
import { toastApi, type ToastType } from '#ui/toasts';

import { getString } from './strings';

export function showToast(toastType: ToastType, toastID: string, text: string): void {
  toastApi.showToast({ toastCategory: 'privacy', toastType, toastID, text });
}

export function showErrorToast(failure?: unknown): void {
  // Whoever is there now hasn't asked for anything.
  if (failure instanceof PersonChangedError) return;
  showToast('error', 'third-party-error-toast', getString('third_party_error'));
}
