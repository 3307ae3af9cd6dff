import { describeFailure } from '#ui/strings';
import { toastApi, type ToastType } from '#ui/toasts';

import { getString, type PlanStringKey } from './texts';

function show(key: PlanStringKey, toastType: ToastType, text = getString(key)): void {
  // The same failure isn't shown twice at once.
  if (toastApi.get().toast.some(({ toastID }) => toastID === key)) return;
  toastApi.showToast({
    toastID: key,
    toastCategory: 'fitness-plan',
    toastType,
    text,
  });
}

/**
 * Shows an error. If the person can do something about it, such as a missing network, the toast
 * says that instead.
 */
export const showPfpErrorToast = (key: PlanStringKey, error?: unknown) =>
  show(key, 'error', describeFailure(error, getString(key)));
export const showPfpInfoToast = (key: PlanStringKey) => show(key, 'default');
