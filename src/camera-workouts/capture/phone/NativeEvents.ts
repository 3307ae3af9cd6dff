import type { FatalErrorHandler } from '#camera-workouts/base';

/** Calls, alarms, headphones and the camera's own news, as the store learns of them. */
export interface NativeEvents {
  onSessionStarted(): void;
  subscribeToEvents(onError: FatalErrorHandler['onError']): void;
  dispose(): void;
}
