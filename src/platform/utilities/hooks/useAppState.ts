import { useSyncExternalStore } from 'react';

import { onAppStateChange, type AppStateStatus } from '#native';

import { getAppState } from '../phone/appState';

export function useAppState(): AppStateStatus {
  return useSyncExternalStore(onAppStateChange, getAppState);
}
