import { performance } from 'node:perf_hooks';

import type { Enter } from './createBridge';
import { type AnyFunction, isFunction } from './Realm';

const FRAME_MS = 1000 / 60;

/** All that waits for its moment in one run of the application. Stopping forgets it. */
export interface Timers {
  /** As the phone's own `setTimeout`. */
  after(ms: number, work: () => unknown): number;
  every(ms: number, work: () => unknown): number;
  cancel(id: unknown): void;
  stop(): void;
}

export function createTimers(enter: Enter): Timers {
  const waiting = new Map<unknown, () => void>();
  let latestId = 0;
  let isStopped = false;

  function after(ms: number, work: () => unknown): number {
    latestId += 1;
    const id = latestId;
    if (isStopped) return id;
    const timer = setTimeout(() => {
      waiting.delete(id);
      enter(work);
    }, ms);
    waiting.set(id, () => clearTimeout(timer));
    return id;
  }

  function every(ms: number, work: () => unknown): number {
    latestId += 1;
    const id = latestId;
    if (isStopped) return id;
    const timer = setInterval(() => enter(work), ms);
    waiting.set(id, () => clearInterval(timer));
    return id;
  }

  function cancel(id: unknown) {
    waiting.get(id)?.();
    waiting.delete(id);
  }

  function stop() {
    isStopped = true;
    for (const id of waiting.keys()) cancel(id);
  }

  return { after, every, cancel, stop };
}

/** The timers that the phone gives to a bundle as globals. */
export function timerGlobals({ after, every, cancel }: Timers) {
  const bind = (work: unknown, args: unknown[]) => {
    if (!isFunction(work)) throw new TypeError('A timer needs a function.');
    return () => work(...args);
  };

  return {
    setTimeout: (work: unknown, ms = 0, ...args: unknown[]) => after(Number(ms), bind(work, args)),
    clearTimeout: cancel,
    setInterval: (work: unknown, ms = 0, ...args: unknown[]) => every(Number(ms), bind(work, args)),
    clearInterval: cancel,
    requestAnimationFrame: (work: AnyFunction) => after(FRAME_MS, () => work(performance.now())),
    cancelAnimationFrame: cancel,
  };
}
