import { vi } from 'vitest';

/** Runs an operation whose waits pass at once. Needs fake timers. */
export async function withoutWaits<Result>(operation: Promise<Result>): Promise<Result> {
  let isOver = false;
  void operation.catch(() => {}).then(() => (isOver = true));
  while (!isOver) await vi.advanceTimersByTimeAsync(100);
  return operation;
}
