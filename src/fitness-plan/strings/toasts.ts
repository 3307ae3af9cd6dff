import { toastApi, type ToastType } from '#ui/toasts';

import { getString, type PlanStringKey } from './texts';

function show(key: PlanStringKey, toastType: ToastType): void {
  // Two failures of the same kind are told once.
  if (toastApi.get().toast.some(({ toastID }) => toastID === key)) return;
  toastApi.showToast({
    toastID: key,
    toastCategory: 'fitness-plan',
    toastType,
    text: getString(key),
  });
}

export const showPfpErrorToast = (key: PlanStringKey) => show(key, 'error');
export const showPfpInfoToast = (key: PlanStringKey) => show(key, 'default');
