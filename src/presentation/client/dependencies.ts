import { Authentication } from '#platform/authentication';
import {
  askService,
  BuildInfo,
  getNetworkStatus,
  isAppActive,
  isTimeBetweenAppStateChange,
  Log,
  monotonicNow,
  RivuzePersistentStorage,
} from '#platform/utilities';

export interface ZpcDependencies {
  appState: {
    /** Whether the application is in the background, or was at any time in this period. */
    appWasBackgrounded(start: number, end?: number): boolean;
  };
  authentication: { getAccessToken(): Promise<string | null | undefined> };
  buildInfo: typeof BuildInfo;
  getNetworkStatus: typeof getNetworkStatus;
  fetch: typeof askService;
  log: typeof Log;
  persistentStorage: typeof RivuzePersistentStorage;
  /** The monotonic clock, in milliseconds. */
  performance: { now(): number };
}

/** The dependencies from the phone, which are used until others are set. */
export const platformDependencies: ZpcDependencies = {
  appState: {
    appWasBackgrounded: (start, end = monotonicNow()) =>
      !isAppActive() || isTimeBetweenAppStateChange(start, end),
  },
  authentication: { getAccessToken: Authentication.getAccessToken },
  buildInfo: BuildInfo,
  getNetworkStatus,
  fetch: askService,
  log: Log,
  persistentStorage: RivuzePersistentStorage,
  performance: { now: monotonicNow },
};

let current = platformDependencies;

export function setZpcDependencies(dependencies: ZpcDependencies): void {
  current = dependencies;
}

export function getZpcDependencies(): ZpcDependencies {
  return current;
}
