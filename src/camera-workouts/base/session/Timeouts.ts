import type { BaseServices } from '../services';

/** The workout's named timers, which all end with it. Once disposed, it starts none. */
export interface Timeouts {
  /** Both return the function that cancels the timer. */
  setTimeout(name: string, callback: () => void, milliseconds: number): () => void;
  setInterval(name: string, callback: () => void, milliseconds: number): () => void;
  clearAll(): void;
  dispose(): void;
}

interface Timer {
  name: string;
  cancel: () => void;
}

export function createTimeouts({ logger }: Pick<BaseServices, 'logger'>): Timeouts {
  const timeouts = new Set<Timer>();
  const intervals = new Set<Timer>();
  let isDisposed = false;

  function list(timers: Set<Timer>, name: string, start: (timer: Timer) => () => void) {
    if (isDisposed) {
      logger.warn(`Ignoring timer [${name}] - the workout is over`);
      return () => {};
    }
    const timer: Timer = { name, cancel: () => {} };
    timer.cancel = start(timer);
    timers.add(timer);
    return () => {
      timers.delete(timer);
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
      list(timeouts, name, (timer) => {
        const id = setTimeout(() => {
          timeouts.delete(timer);
          callback();
        }, milliseconds);
        return () => clearTimeout(id);
      }),
    setInterval: (name, callback, milliseconds) =>
      list(intervals, name, () => {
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
