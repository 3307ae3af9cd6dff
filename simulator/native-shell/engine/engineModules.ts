import type { Enter } from './createBridge';
import type { Timers } from './createTimers';
import { isFunction } from './values';

const IDLE_MS = 50;

/** The parts of the engine that the toolkit takes for modules. They get its functions as they are. */
export function engineModules(enter: Enter, { after, cancel }: Timers): Record<string, object> {
  return {
    // Without answers, the toolkit's feature switches keep their defaults.
    NativeReactNativeFeatureFlagsCxx: {},
    NativePerformanceCxx: { now: () => performance.now() },
    NativeMicrotasksCxx: {
      queueMicrotask(work: unknown) {
        if (isFunction(work)) queueMicrotask(() => enter(work));
      },
    },
    NativeIdleCallbacksCxx: {
      requestIdleCallback(work: unknown) {
        const deadline = { didTimeout: false, timeRemaining: () => IDLE_MS };
        return isFunction(work) ? after(1, () => work(deadline)) : 0;
      },
      cancelIdleCallback: cancel,
    },
  };
}
