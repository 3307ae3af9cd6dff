import { useSyncExternalStore } from 'react';

import { DebugStaticStateControl, useDebugState } from '#biometrics/data';
import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import { isDebugBuild, useBehaviorSubject } from '#platform/utilities';

import { nightsInProcess } from './nights/nightsInProcess';
import type { FollowedNight } from './nights/nightsToFollow';
import type { SheepSpinnerState } from './SheepSpinnerState';
import { sleepSheepManager } from './sleepSheepManager';

const override = new DebugStaticStateControl<SheepSpinnerState | undefined>(undefined);

/** Sets the state by hand, for its developer page. */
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

/** The period's night while it is being worked out. Only a day has one. */
export function useNightInProcess(relativeTime: RelativeTime): FollowedNight | undefined {
  const { type } = useSleepSheepManagerState();
  const [nights] = useBehaviorSubject(nightsInProcess);
  if (type === 'NoSheep' || relativeTime.granularity !== 'D') return undefined;

  const day = printRelativeTime(relativeTime);
  // Without a list of nights, a developer has overridden the state, and means all of them.
  return nights.length > 0 ? nights.find((night) => night.day === day) : { day, editedOn: null };
}

/** Whether the manager loads today by itself soon, so that nobody needs to ask for it. */
export function useIsTodayExpected(today: RelativeTime): boolean {
  const state = useSleepSheepManagerState();
  const isInProcess = useNightInProcess(today) !== undefined;
  return isInProcess || (state.type === 'NoSheep' && state.isAsking);
}
