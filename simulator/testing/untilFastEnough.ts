import { vi } from 'vitest';

/**
 * Answers a function that reads how many milliseconds of processor time were spent since. Other
 * processes aren't counted.
 */
export function startProcessorTimer(): () => number {
  const start = process.cpuUsage();
  return () => {
    const { user, system } = process.cpuUsage(start);
    return (user + system) / 1000;
  };
}

/** The processor time of synchronous work, in milliseconds. */
export function processorTimeOf(work: () => void): number {
  const readTime = startProcessorTimer();
  work();
  return readTime();
}

/** Repeats a measurement until what it expects holds: at first, code is still being compiled. */
export function untilFastEnough(measure: () => void): Promise<void> {
  return vi.waitFor(measure, { interval: 20 });
}
