import { vi } from 'vitest';

import { hasSettled } from '#simulator/testing';

/** Runs an operation whose waits pass at once, and what it leaves to later turns. Needs fake timers. */
export async function withoutWaits<Result>(operation: Promise<Result>): Promise<Result> {
  const pass = () => vi.advanceTimersByTimeAsync(100);
  // Signatures and answers take real time, which `hasSettled` gives them.
  while (!(await hasSettled(operation))) await pass();
  await pass();
  return operation;
}
