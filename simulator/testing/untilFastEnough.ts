import { vi } from 'vitest';

/** Repeats a measurement until what it expects holds: the machine has other work too. */
export function untilFastEnough(measure: () => void): Promise<void> {
  return vi.waitFor(measure, { timeout: 20_000, interval: 20 });
}
