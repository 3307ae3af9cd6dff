import { useSyncExternalStore } from 'react';

import { NativeAppState, onAppStateChange } from '#native';

import { until } from './until';

let isSeen = false;

/**
 * Whether the application has been on screen in this run. The phone may have started it for the band or a
 * push alone: then nothing is drawn, no timer may come, and the services are asked for nothing more.
 */
export function hasBeenSeen(): boolean {
  isSeen ||= NativeAppState.currentState !== 'background';
  return isSeen;
}

export const useHasBeenSeen = (): boolean => useSyncExternalStore(onAppStateChange, hasBeenSeen);

export const whenSeen = (): Promise<void> => until(hasBeenSeen, onAppStateChange);
