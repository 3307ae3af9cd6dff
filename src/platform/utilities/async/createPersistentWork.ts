import { askAgainLater } from './askAgainLater';

/**
 * Creates a function that does some work immediately, and repeats it at the pace of `askAgainLater`
 * until it's done. Each call counts the failures from 0.
 */
export function createPersistentWork(work: () => Promise<boolean>): () => Promise<void> {
  let underWay = 0;
  let stopWaiting = () => {};

  async function run(failuresBefore: number): Promise<void> {
    stopWaiting();
    underWay += 1;
    const isDone = await work();
    underWay -= 1;
    // If several calls run at once, the last one decides about repeats.
    if (isDone || underWay > 0) return;
    const failures = failuresBefore + 1;
    stopWaiting = askAgainLater(failures, () => void run(failures));
  }
  return () => run(0);
}
