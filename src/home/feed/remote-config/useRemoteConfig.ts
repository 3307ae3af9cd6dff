import { useSyncExternalStore } from 'react';

import type { HomePageRemoteConfig } from './HomePageRemoteConfig';
import { remoteConfigManager } from './RemoteConfigManager';

export function useRemoteConfig(): HomePageRemoteConfig {
  const { registerUpdateListener, getRemoteConfig } = remoteConfigManager;
  return useSyncExternalStore(registerUpdateListener, getRemoteConfig);
}
