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

  /** The step isn't done and rejects: so many times, or until `recover`. */
  refuse: (step: string, times = Infinity) => setFault(step, { kind: 'refuse', times }),
  /** The step isn't done and never answers. */
  silence: (step: string) => setFault(step, { kind: 'silence' }),
  /** The step is done at once and answers late. */
  delay: (step: string, ms: number) => setFault(step, { kind: 'delay', ms }),
  /** Ends the refusal, silence or delay that was set under this name. */
  recover: removeFault,
};
