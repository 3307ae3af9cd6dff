import { asyncScheduler } from 'rxjs';

import { applicationTimers, whenInFront } from '#simulator/phone';

declare global {
  /** What each module of the application has for `setTimeout` and the like: see `runModules.ts`. */
  var applicationTimers: ReturnType<typeof import('#simulator/phone').applicationTimers>;
}

/**
 * In the background no timer of the application runs. Tests, simulator and application share one window
 * here, so that isn't done to its own functions. They may be fake ones by the time they are called.
 */
export function holdTimers(): void {
  globalThis.applicationTimers = applicationTimers(globalThis);

  // Of the libraries' timers the application reckons with these.
  const { flush } = Object.getPrototypeOf(asyncScheduler);
  asyncScheduler.flush = (action) =>
    whenInFront(action, () => action.closed || flush.call(asyncScheduler, action));
}
