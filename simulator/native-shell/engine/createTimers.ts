import { applicationTimers } from '#simulator/phone';

import type { Enter } from './createBridge';
import { type AnyFunction, isFunction } from './values';

const FRAME_MS = 1000 / 60;

/** The application's timers. An error in one of them ends the application. */
export interface Timers {
  /** Works like the phone's `setTimeout`. */
  after(ms: number, work: () => unknown): unknown;
  every(ms: number, work: () => unknown): unknown;
  cancel(id: unknown): void;
}

export function createTimers(enter: Enter): Timers {
  return {
    after: (ms, work) => setTimeout(() => enter(work), ms),
    every: (ms, work) => setInterval(() => enter(work), ms),
    cancel: clearTimeout,
  };
}

/** The timers that the phone gives to a bundle as globals. */
export function timerGlobals({ after, every, cancel }: Timers) {
  const bind = (work: unknown, args: unknown[]) => {
    if (!isFunction(work)) throw new TypeError('A timer needs a function.');
    return () => work(...args);
  };

  const globals = applicationTimers({
    setTimeout: (work, ms = 0, ...args) => after(Number(ms), bind(work, args)),
    clearTimeout: cancel,
    setInterval: (work, ms = 0, ...args) => every(Number(ms), bind(work, args)),
    clearInterval: cancel,
  });

  return {
    ...globals,
    requestAnimationFrame: (work: AnyFunction) =>
      globals.setTimeout(() => work(performance.now()), FRAME_MS),
    cancelAnimationFrame: globals.clearTimeout,
  };
}
