import { useSyncExternalStore } from 'react';

import { DebugStaticStateControl, useDebugState } from '#biometrics/data';
import { isDebugBuild } from '#platform/utilities';

import type { SheepSpinnerState } from './SheepSpinnerState';
import { sleepSheepManager } from './sleepSheepManager';

const override = new DebugStaticStateControl<SheepSpinnerState | undefined>(undefined);

/** For the developer page that sets it. */
export function useDebugControlSyncState() {
  const [state, setOverrideState] = useDebugState(override);
  return { override: state, setOverrideState };
}

/** The manager's state as screens see it: in a debug build a developer can replace it. */
export function useSleepSheepManagerState(): SheepSpinnerState {
  const state = useSyncExternalStore(sleepSheepManager.onChange, sleepSheepManager.getState);
  const [overridden] = useDebugState(override);
  return (isDebugBuild() && overridden) || state;
}
