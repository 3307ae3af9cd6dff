/*
 * Keeps each running timer in one of two sets, timeouts or intervals, so that they can be
 * cancelled one by one or all at once. Both kinds go through add, which refuses new timers after
 * dispose and otherwise returns a function that forgets and cancels the timer. clearAll leaves the
 * instance usable, while dispose is final, as isDisposed is never set back.
 */
import type { TaggedLogger } from '#camera-workouts/vocabulary';

/** The workout's named timers. All are canceled when it ends, and no new ones start. */
export interface Timeouts {
  /** Starts a named timer. This and the next function return one that cancels the timer. */
  setTimeout(name: string, callback: () => void, milliseconds: number): () => void;
  setInterval(name: string, callback: () => void, milliseconds: number): () => void;
  clearAll(): void;
  dispose(): void;
}

interface Timer {
  name: string;
  cancel: () => void;
}

export function createTimeouts({ logger }: { logger: TaggedLogger }): Timeouts {
  const timeouts = new Set<Timer>();
  const intervals = new Set<Timer>();
  let isDisposed = false;

  function add(timers: Set<Timer>, name: string, start: (forget: () => void) => Timer['cancel']) {
    if (isDisposed) {
      logger.warn(`Ignoring timer [${name}] - the workout is over`);
      return () => {};
    }
    // This refers to the timer before it exists, so start must not call forget at once. A
    // timeout's callback runs later, when the timer has been assigned.
    const forget = () => void timers.delete(timer);
    const timer: Timer = { name, cancel: start(forget) };
    timers.add(timer);
    return () => {
      forget();
      timer.cancel();
    };
  }

  function clear(timers: Set<Timer>, kind: 'timeout' | 'interval') {
    logger.info(`Clearing ${timers.size} ${kind}s`);
    for (const { name, cancel } of timers) {
      logger.debug(`Clearing ${name} ${kind}`);
      cancel();
    }
    timers.clear();
  }

  function clearAll() {
    clear(timeouts, 'timeout');
    clear(intervals, 'interval');
  }

  return {
    setTimeout: (name, callback, milliseconds) =>
      add(timeouts, name, (forget) => {
        const id = setTimeout(() => {
          // Forgetting comes first, so that a timeout that has rung leaves the set even if its
          // callback throws.
          forget();
          callback();
        }, milliseconds);
        return () => clearTimeout(id);
      }),
    setInterval: (name, callback, milliseconds) =>
      add(intervals, name, () => {
        const id = setInterval(callback, milliseconds);
        return () => clearInterval(id);
      }),
    clearAll,
    dispose() {
      logger.info('Disposing Timeouts');
      isDisposed = true;
      clearAll();
    },
  };
}
