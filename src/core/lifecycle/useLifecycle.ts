import { useSyncExternalStore } from 'react';

import type { LifecycleState } from './lifecycleTransitions';
import { rivuzeLifecycleManager, subscribeToLifecycle } from './rivuzeLifecycleManager';

/** The phase that the application is in. The screen is drawn again when it changes. */
export function useLifecycle(): LifecycleState {
  return useSyncExternalStore(subscribeToLifecycle, rivuzeLifecycleManager.getCurrentState);
}
