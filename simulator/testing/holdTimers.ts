import { asyncScheduler } from 'rxjs';

import { applicationTimers, whenAwake } from '#simulator/phone';

declare global {
  /**
   * The application's versions of `setTimeout` and others, which `runModules.ts` gives to each
   * module.
   */
  var applicationTimers: ReturnType<typeof import('#simulator/phone').applicationTimers>;
}

/**
 * Stops the application's timers in the background. Tests, simulator and application share one
 * window here, so its own functions stay as they are. They may be fake ones by the time they are
 * called.
 */
export function holdTimers(): void {
  globalThis.applicationTimers = applicationTimers(globalThis);

  // The application also relies on these timers of libraries.
  const { flush } = Object.getPrototypeOf(asyncScheduler);
  asyncScheduler.flush = (action) =>
    whenAwake(action, () => action.closed || flush.call(asyncScheduler, action));
}
