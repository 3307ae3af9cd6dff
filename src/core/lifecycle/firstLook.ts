import { useSyncExternalStore } from 'react';

import { NativeAppState, onAppStateChange } from '#native';

import { until } from './until';

let isSeen = false;

/**
 * Whether the application has been on screen in this run. If the phone has only started it for the
 * band or a push, nothing is drawn, timers may not fire, and the services are only asked for what
 * that needs.
 */
export function hasBeenSeen(): boolean {
  isSeen ||= NativeAppState.currentState !== 'background';
  return isSeen;
}

export const useHasBeenSeen = (): boolean => useSyncExternalStore(onAppStateChange, hasBeenSeen);

export const whenSeen = (): Promise<void> => until(hasBeenSeen, onAppStateChange);
