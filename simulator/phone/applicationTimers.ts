import { onKill } from './bridge/runningApplication';
import { appState, followAppState } from './modules/appState';

type Work = (...args: never[]) => unknown;

interface Timers {
  setTimeout(work: Work, ms?: number, ...args: unknown[]): unknown;
  setInterval(work: Work, ms?: number, ...args: unknown[]): unknown;
  clearTimeout(timer: unknown): void;
  clearInterval(timer: unknown): void;
}

/** What was due in the background, by its timer. */
const due = new Map<unknown, () => void>();

const isAway = () => appState.current() === 'background';

/** Does what a timer of the application is there for: now, or on the return from the background. */
export function whenInFront(timer: unknown, work: () => void): void {
  if (isAway()) {
    due.set(timer, work);
  } else {
    due.delete(timer);
    work();
  }
}

onKill(() => due.clear());
followAppState(() => {
  if (isAway()) return;
  // Each in a turn of its own, after what the application does as it hears of its return.
  for (const [timer, work] of due) {
    setTimeout(() => {
      if (due.has(timer)) whenInFront(timer, work);
    });
  }
});

/**
 * Those timers as a phone runs them for an application: none in the background. The simulator's own
 * go on, and so does what an event or an answer of the phone wakes.
 */
export function applicationTimers(timers: Timers): Timers {
  const start =
    (name: 'setTimeout' | 'setInterval'): Timers['setTimeout'] =>
    (work, ms, ...args) => {
      const timer = timers[name](
        () => whenInFront(timer, () => void Reflect.apply(work, undefined, args)),
        ms,
      );
      return timer;
    };
  const stop = (name: 'clearTimeout' | 'clearInterval') => (timer: unknown) => {
    due.delete(timer);
    timers[name](timer);
  };

  return {
    setTimeout: start('setTimeout'),
    setInterval: start('setInterval'),
    clearTimeout: stop('clearTimeout'),
    clearInterval: stop('clearInterval'),
  };
}
