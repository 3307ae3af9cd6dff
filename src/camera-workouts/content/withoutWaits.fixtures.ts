import { vi } from 'vitest';

/** Answers take real time, however small: the clock must not run past a limit meanwhile. */
const inRealTime = setTimeout;

/** Runs an operation whose waits pass at once. Needs fake timers. */
export async function withoutWaits<Result>(operation: Promise<Result>): Promise<Result> {
  let isOver = false;
  void operation.catch(() => {}).then(() => (isOver = true));
  while (!isOver) {
    await new Promise((resolve) => inRealTime(resolve, 1));
    await vi.advanceTimersByTimeAsync(100);
  }
  return operation;
}
