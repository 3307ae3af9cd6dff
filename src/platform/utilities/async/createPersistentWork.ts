import { askAgainLater } from './askAgainLater';

/**
 * Makes the function that does a piece of work at once, and again at the pace of `askAgainLater` until
 * it says that it's done. Each call counts the failures anew.
 */
export function createPersistentWork(work: () => Promise<boolean>): () => Promise<void> {
  let underWay = 0;
  let stopWaiting = () => {};

  async function run(failuresBefore: number): Promise<void> {
    stopWaiting();
    underWay += 1;
    const isDone = await work();
    underWay -= 1;
    // Of several at once, the last one tells how it goes on.
    if (isDone || underWay > 0) return;
    const failures = failuresBefore + 1;
    stopWaiting = askAgainLater(failures, () => void run(failures));
  }
  return () => run(0);
}
