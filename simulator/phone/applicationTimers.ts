import { onKill } from './bridge/runningApplication';
import { appState, followAppState } from './modules/appState';
import { platform } from './modules/platform';

type Work = (...args: never[]) => unknown;

interface Timers {
  setTimeout(work: Work, ms?: number, ...args: unknown[]): unknown;
  setInterval(work: Work, ms?: number, ...args: unknown[]): unknown;
  clearTimeout(timer: unknown): void;
  clearInterval(timer: unknown): void;
}

/** Work whose timers were due in the background. */
const due = new Map<unknown, () => void>();

/** What the shell keeps the application awake for in the background. */
const errands = new Set<object>();

const isAway = () => appState.current() === 'background';
const isAsleep = () => isAway() && errands.size === 0;

/** Does a timer's work now, or once the application is in front or kept awake. */
export function whenAwake(timer: unknown, work: () => void): void {
  if (isAsleep()) {
    due.set(timer, work);
  } else {
    due.delete(timer);
    work();
  }
}

onKill(() => due.clear());

function catchUp() {
  for (const [timer, work] of due) {
    const doWork = () => {
      if (due.has(timer)) whenAwake(timer, work);
    };
    // An iPhone runs late timers before the application hears of its return, Android afterwards.
    if (platform.current().name === 'android') setTimeout(doWork);
    else doWork();
  }
}

/** Runs the application's timers in the background, too, until the returned function is called. */
export function keepAwake(): () => void {
  const errand = {};
  errands.add(errand);
  catchUp();
  return () => void errands.delete(errand);
}

followAppState(() => {
  if (!isAway()) catchUp();
});

/**
 * The application's timers as on a phone, which doesn't run them in the background unless the shell
 * keeps the application awake. The simulator's own timers continue, and so does work that an event or
 * an answer of the phone starts.
 */
export function applicationTimers(timers: Timers): Timers {
  const start =
    (name: 'setTimeout' | 'setInterval'): Timers['setTimeout'] =>
    (work, ms, ...args) => {
      const timer = timers[name](
        () => whenAwake(timer, () => void Reflect.apply(work, undefined, args)),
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
