import { configure, getConfig } from '@testing-library/react';
import { vi } from 'vitest';

const PAUSE_MS = 500;

/** The real timer, saved before a test fakes it. */
const { setTimeout } = globalThis;

async function pause(): Promise<void> {
  if (vi.isFakeTimers()) return;
  await new Promise((resolve) => void setTimeout(resolve, PAUSE_MS));
}

/**
 * Pauses after each thing that a test has waited for, so that the application is always ahead, as
 * it can be on a busy machine. Answers how to end this.
 */
export function pauseBetweenSteps(): () => void {
  const { asyncWrapper } = getConfig();
  const { waitFor } = vi;

  async function pauseAfter<Result>(step: Promise<Result>): Promise<Result> {
    const result = await step;
    await pause();
    return result;
  }

  configure({ asyncWrapper: (wait) => asyncWrapper(() => pauseAfter(wait())) });
  vi.waitFor = (check, options) => pauseAfter(waitFor(check, options));
  return () => {
    configure({ asyncWrapper });
    vi.waitFor = waitFor;
  };
}
