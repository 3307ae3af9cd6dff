import { vi } from 'vitest';

/** With fake timeouts: waits pass at once. */
export async function withoutWaits<Result>(operation: Promise<Result>): Promise<Result> {
  let isOver = false;
  void operation.catch(() => {}).then(() => (isOver = true));
  while (!isOver) await vi.advanceTimersByTimeAsync(100);
  return operation;
}
