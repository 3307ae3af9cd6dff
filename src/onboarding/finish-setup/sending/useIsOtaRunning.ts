/*
 * Renders a component again when the update manager reports a change. `subscribe` is outside the
 * hook, so React doesn't subscribe anew at each render.
 */
import { useSyncExternalStore } from 'react';

import { isOtaRunning, oobeOtaManager } from '#onboarding/ota';

function subscribe(onChange: () => void) {
  oobeOtaManager.addOtaStateListener(onChange);
  return () => oobeOtaManager.removeOtaStateListener(onChange);
}

export function useIsOtaRunning(): boolean {
  return useSyncExternalStore(subscribe, isOtaRunning);
}
