import { describeFailure } from '#ui/strings';
import { toastApi, type ToastType } from '#ui/toasts';

import { getString, type PlanStringKey } from './texts';

function show(key: PlanStringKey, toastType: ToastType, text = getString(key)): void {
  // Two failures of the same kind are told once.
  if (toastApi.get().toast.some(({ toastID }) => toastID === key)) return;
  toastApi.showToast({
    toastID: key,
    toastCategory: 'fitness-plan',
    toastType,
    text,
  });
}

/** It names a reason that the person can change, such as a missing network, in place of its text. */
export const showPfpErrorToast = (key: PlanStringKey, error?: unknown) =>
  show(key, 'error', describeFailure(error, getString(key)));
export const showPfpInfoToast = (key: PlanStringKey) => show(key, 'default');
