import type { LiveHeartRateSample } from '#connectivity/live-fitness';

import type { LiveHeartRateState } from './resolveLiveHeartRateState';

/** The latest sample while the screen is in front. Not built yet: none comes. */
export function useLiveHeartRate(): LiveHeartRateSample | undefined {
  return undefined;
}

interface NonStaleLiveHeartRate {
  /** Fresh samples make a loading band a connected one. */
  bandState: LiveHeartRateState;
  /** None that is older than five seconds. */
  liveHeartRate?: LiveHeartRateSample;
}

/** Not built yet: none comes. */
export function useNonStaleLiveHeartRate(bandState: LiveHeartRateState): NonStaleLiveHeartRate {
  return { bandState };
}
