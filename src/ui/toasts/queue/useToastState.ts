/*
 * Rerenders a component when the queue of the shared `toastApi` changes.
 */
import { useSyncExternalStore } from 'react';

import type { ToastState } from './Toast';
import { toastApi } from './toastApi';

export function useToastState(): ToastState {
  // `get` returns the same object between changes, as React requires of a snapshot.
  return useSyncExternalStore(toastApi.registerChangeListener, toastApi.get);
}
