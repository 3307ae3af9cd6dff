import { useSyncExternalStore } from 'react';

import type { LifecycleState } from './lifecycleTransitions';
import { rivuzeLifecycleManager, subscribeToLifecycle } from './rivuzeLifecycleManager';

/** The application's present phase. The screen is redrawn when it changes. */
export function useLifecycle(): LifecycleState {
  return useSyncExternalStore(subscribeToLifecycle, rivuzeLifecycleManager.getCurrentState);
}
