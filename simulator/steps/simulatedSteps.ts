import { removeFault, setFault } from './faults';
import { listStops, setStop } from './stops';
import { clearSteps, listSteps, watchSteps } from './takeStep';

/** What can be done to any step. Each takes the step's name, its subject, or both. */
export const simulatedSteps = {
  /** The latest steps in the order they began. */
  list: listSteps,
  clear: clearSteps,
  watch: watchSteps,
  /** The stops that are set or have a step waiting. */
  stops: listStops,

  /** Holds the nth such step from now on, before any of it is done. */
  stopBefore: (step: string, nth = 1) => setStop('before', step, nth),
  /** Holds the nth such step from now on, when it is done but not answered. */
  stopAfter: (step: string, nth = 1) => setStop('after', step, nth),

  /** Rejects the step without doing it: that many times, or until `recover`. */
  refuse: (step: string, times = Infinity) => setFault(step, { kind: 'refuse', times }),
  /** Makes the step neither work nor answer. */
  silence: (step: string) => setFault(step, { kind: 'silence' }),
  /** Does the step at once and answers late. */
  delay: (step: string, ms: number) => setFault(step, { kind: 'delay', ms }),
  /** Ends the refusal, silence or delay that was set under this name. */
  recover: removeFault,
};
