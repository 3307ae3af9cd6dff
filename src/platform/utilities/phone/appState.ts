import { NativeAppState, onAppStateChange, type AppStateStatus } from '#native';

/** Far more than any measured span sees. */
const REMEMBERED_CHANGES = 100;

let changeTimes: number[] = [];
let isTracking = false;

export const getAppState = (): AppStateStatus => NativeAppState.currentState;
export const isAppActive = (): boolean => getAppState() === 'active';

/** Notes from now on when the app state changes. Asking again does nothing. */
export function trackAppStateChanges(): void {
  if (isTracking) return;
  isTracking = true;
  onAppStateChange(() => {
    changeTimes = [...changeTimes, performance.now()].slice(-REMEMBERED_CHANGES);
  });
}

/** Milliseconds on the clock for measuring. `isTimeBetweenAppStateChange` knows all that follows. */
export function monotonicNow(): number {
  trackAppStateChanges();
  return performance.now();
}

/** Whether the application left or entered the foreground between two times of `monotonicNow`. */
export function isTimeBetweenAppStateChange(start: number, end: number): boolean {
  return changeTimes.some((time) => time >= start && time <= end);
}
