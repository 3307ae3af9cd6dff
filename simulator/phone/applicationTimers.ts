import { onKill } from './bridge/runningApplication';
import { appState, followAppState } from './modules/appState';

type Work = (...args: never[]) => unknown;

interface Timers {
  setTimeout(work: Work, ms?: number, ...args: unknown[]): unknown;
  setInterval(work: Work, ms?: number, ...args: unknown[]): unknown;
  clearTimeout(timer: unknown): void;
  clearInterval(timer: unknown): void;
}

/** Work whose timers were due in the background. */
const due = new Map<unknown, () => void>();

const isAway = () => appState.current() === 'background';

/** Does a timer's work now, or on the application's return from the background. */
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
  // Each piece of work gets its own turn, after the application has heard of its return.
  for (const [timer, work] of due) {
    setTimeout(() => {
      if (due.has(timer)) whenInFront(timer, work);
    });
  }
});

/**
 * The application's timers as on a phone, which doesn't run them in the background. The simulator's
 * own timers continue, and so does work that an event or an answer of the phone starts.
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
