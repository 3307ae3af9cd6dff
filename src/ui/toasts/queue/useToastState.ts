import { useSyncExternalStore } from 'react';

import type { ToastState } from './Toast';
import { toastApi } from './toastApi';

export function useToastState(): ToastState {
  return useSyncExternalStore(toastApi.registerChangeListener, toastApi.get);
}

/** Or about to be. It would cover what a page tells at its top, so that waits. */
export const useIsToastShown = (toastID: string): boolean =>
  useToastState().toast.some((toast) => toast.toastID === toastID);
