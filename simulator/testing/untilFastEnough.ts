import { vi } from 'vitest';

/** How many milliseconds the processor spends on it. What else the machine does isn't counted. */
export function processorTimeOf(work: () => void): number {
  const before = process.cpuUsage();
  work();
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000;
}

/** Repeats a measurement until what it expects holds: at first, code is still being compiled. */
export function untilFastEnough(measure: () => void): Promise<void> {
  return vi.waitFor(measure, { timeout: 20_000, interval: 20 });
}
