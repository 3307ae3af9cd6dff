import { simulatedState } from '#simulator/state';

import { matchesStep } from './stepPattern';

/** Where a step is stopped. "after" is when it was done, but not yet answered. */
export type StopMoment = 'before' | 'after';

export interface Stop {
  /** Settles with the step's full name once that waits at the stop. */
  reached: Promise<string>;
  /** Lets the step continue. A stop that wasn't reached yet is removed. */
  goOn(): void;
  /** Fails the step, now or when it reaches the stop. */
  fail(): void;
}

/** A stop as the panel shows it. */
export interface StopStatus extends Stop {
  step: string;
  moment: StopMoment;
  isReached: boolean;
}

type Verdict = 'goOn' | 'fail';

export interface SetStop extends StopStatus {
  /** Counts a step that begins, and tells whether it is the one to stop. */
  claims(step: string): boolean;
  hold(step: string): Promise<Verdict>;
}

const stops = simulatedState<SetStop[]>('steps.stops', () => [], { fleeting: true });

function deferred<Value>() {
  let resolve!: (value: Value) => void;
  const promise = new Promise<Value>((settle) => (resolve = settle));
  return { promise, resolve };
}

export function setStop(moment: StopMoment, pattern: string, nth: number): Stop {
  const arrival = deferred<string>();
  const verdict = deferred<Verdict>();
  let stepsSeen = 0;

  // Compares by the promise, because a stop object is replaced when it is reached.
  const isThisStop = ({ reached }: Stop) => reached === arrival.promise;
  const remove = () => stops.update((all) => all.filter((other) => !isThisStop(other)));

  const stop: SetStop = {
    step: pattern,
    moment,
    isReached: false,
    reached: arrival.promise,
    goOn() {
      verdict.resolve('goOn');
      remove();
    },
    fail() {
      verdict.resolve('fail');
      void arrival.promise.then(remove);
    },
    claims: (step) => matchesStep(pattern, step) && ++stepsSeen === nth,
    hold(step) {
      const reachedStop = { ...stop, step, isReached: true };
      stops.update((all) => all.map((other) => (isThisStop(other) ? reachedStop : other)));
      arrival.resolve(step);
      return verdict.promise;
    },
  };

  stops.update((all) => [...all, stop]);
  return stop;
}

export function listStops(): readonly StopStatus[] {
  return stops.get();
}

/** The stops at which this step, which begins now, will have to wait. */
export function claimStops(step: string): SetStop[] {
  return stops.get().filter((stop) => stop.claims(step));
}
