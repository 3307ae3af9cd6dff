import { vi } from 'vitest';

/**
 * Answers how to read how many milliseconds the processor has spent since. What else the machine does
 * isn't counted.
 */
export function startProcessorTimer(): () => number {
  const start = process.cpuUsage();
  return () => {
    const { user, system } = process.cpuUsage(start);
    return (user + system) / 1000;
  };
}

/** The same for work that ends at once. */
export function processorTimeOf(work: () => void): number {
  const readTime = startProcessorTimer();
  work();
  return readTime();
}

/** Repeats a measurement until what it expects holds: at first, code is still being compiled. */
export function untilFastEnough(measure: () => void): Promise<void> {
  return vi.waitFor(measure, { interval: 20 });
}
