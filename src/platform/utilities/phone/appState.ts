import { NativeAppState, onAppStateChange, type AppStateStatus } from '#native';

/** How many changes are remembered. Any measured span has far fewer. */
const REMEMBERED_CHANGES = 100;

let changeTimes: number[] = [];
let isTracking = false;

export const getAppState = (): AppStateStatus => NativeAppState.currentState;
export const isAppActive = (): boolean => getAppState() === 'active';

/** Records from now on when the app state changes. Repeated calls do nothing. */
export function trackAppStateChanges(): void {
  if (isTracking) return;
  isTracking = true;
  onAppStateChange(() => {
    changeTimes = [...changeTimes, performance.now()].slice(-REMEMBERED_CHANGES);
  });
}

/**
 * The time on a clock for measurements, in milliseconds. `isTimeBetweenAppStateChange` knows all
 * changes after the first call.
 */
export function monotonicNow(): number {
  trackAppStateChanges();
  return performance.now();
}

/** Whether the application left or entered the foreground between two times of `monotonicNow`. */
export function isTimeBetweenAppStateChange(start: number, end: number): boolean {
  return changeTimes.some((time) => time >= start && time <= end);
}
