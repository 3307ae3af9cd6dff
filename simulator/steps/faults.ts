/*
 * Keeps the faults that are set for steps, newest first, and gives a step that begins the first
 * one whose pattern matches. Setting a fault replaces the one under the same pattern, and a
 * claimed refusal is set again with one time fewer.
 */
import { simulatedState } from '#simulator/state';

import { matchesStep } from './stepPattern';

export type Fault =
  | { kind: 'refuse'; times: number }
  | { kind: 'silence' }
  | { kind: 'delay'; ms: number };

const faults = simulatedState<{ pattern: string; fault: Fault }[]>('steps.faults', () => [], {
  fleeting: true,
});

export function removeFault(pattern: string): void {
  // Compares the patterns as text: removing "write" leaves a fault under "*".
  faults.update((all) => all.filter((entry) => entry.pattern !== pattern));
}

export function setFault(pattern: string, fault: Fault): void {
  removeFault(pattern);
  // A refusal with `times` 2 is set again with 1, then ends here at 0. `Infinity` less one stays
  // `Infinity`.
  if (fault.kind === 'refuse' && fault.times <= 0) return;
  faults.update((all) => [{ pattern, fault }, ...all]);
}

/** The latest fault that applies to this step, which begins now. This uses up one refusal. */
export function claimFault(step: string): Fault | undefined {
  const entry = faults.get().find(({ pattern }) => matchesStep(pattern, step));
  if (entry?.fault.kind === 'refuse') {
    setFault(entry.pattern, { kind: 'refuse', times: entry.fault.times - 1 });
  }
  return entry?.fault;
}
