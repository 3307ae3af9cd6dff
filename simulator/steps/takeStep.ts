import { simulatedState } from '#simulator/state';

import { claimFault } from './faults';
import { claimStops, type SetStop } from './stops';

export const MAX_LISTED_STEPS = 1000;

/** A step that was refused, or failed at a stop. */
export class StepFailedError extends Error {
  override name = 'StepFailedError';
  readonly code = 'UNKNOWN_ERROR';

  constructor(step: string) {
    super(`The step "${step}" was told to fail.`);
  }
}

/**
 * The steps so far. The list is changed in place, because a start takes a thousand, so it must not
 * be handed out.
 */
const taken = simulatedState<string[]>('steps.taken', () => [], { fleeting: true });

function note(step: string) {
  const steps = taken.get();
  steps.push(step);
  if (steps.length > 2 * MAX_LISTED_STEPS) steps.splice(0, MAX_LISTED_STEPS);
  taken.set(steps);
}

export function listSteps(): readonly string[] {
  return taken.get().slice(-MAX_LISTED_STEPS);
}

/** Clears the list, for callers that count the steps from now on. */
export function clearSteps(): void {
  taken.set([]);
}

/** Called when a step begins. The function that it answers is called when the step is done. */
type StepWatcher = (step: string) => () => void;

const watchers = new Set<StepWatcher>();

/** Tells the watcher of each step, without delaying any. Answers how to end that. */
export function watchSteps(watcher: StepWatcher): () => void {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

async function waitAt(stop: SetStop, step: string) {
  if ((await stop.hold(step)) === 'fail') throw new StepFailedError(step);
}

/**
 * Does the work as a named step, which is listed and can be stopped, refused, silenced or delayed.
 * Unless it is stopped, the work begins at once. The name is shown: no token or value belongs in it.
 */
export async function takeStep<Result>(
  step: string,
  work: () => Result | Promise<Result>,
): Promise<Result> {
  note(step);
  const stops = claimStops(step);
  const fault = claimFault(step);
  const tellDone = [...watchers].map((watcher) => watcher(step));

  for (const stop of stops) if (stop.moment === 'before') await waitAt(stop, step);
  if (fault?.kind === 'silence') return new Promise(() => {});

  try {
    if (fault?.kind === 'refuse') throw new StepFailedError(step);
    return await work();
  } finally {
    for (const tell of tellDone) tell();
    if (fault?.kind === 'delay') await new Promise((resolve) => setTimeout(resolve, fault.ms));
    for (const stop of stops) if (stop.moment === 'after') await waitAt(stop, step);
  }
}
