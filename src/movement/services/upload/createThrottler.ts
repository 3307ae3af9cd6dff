import { braskMetrics } from '#movement/for-workouts';

import { log } from '../../base/log';
import { createQueue } from '../createQueue';

/**
 * Runs a limited number of tasks at a time, the oldest first. Callers have to handle their
 * failures.
 */
export function createThrottler(maxSize: number, maxConcurrentTasks: number) {
  if (maxSize < 1) throw new Error('Queue size should be larger than 0');
  if (maxConcurrentTasks < 1) {
    throw new Error('Max tasks to run in parallel should be larger than 0');
  }
  const tasks = createQueue<() => Promise<unknown>>(maxSize);
  let currentlyRunning = 0;

  function executeTask(): void {
    braskMetrics.recordCounter('throttlerExecuteTask.queueSize', 'Count', tasks.items().length);
    if (currentlyRunning >= maxConcurrentTasks) return;
    const task = tasks.dequeue();
    if (!task) return;
    currentlyRunning += 1;
    void task().finally(() => {
      currentlyRunning -= 1;
      executeTask();
    });
  }

  return {
    /** Adds a task. Settles as the task does, but rejects if too many are waiting. */
    addTask: <Result>(task: () => Promise<Result>): Promise<Result> =>
      new Promise((resolve, reject) => {
        const hasRoom = tasks.enqueue(() => task().then(resolve, reject));
        if (hasRoom) {
          executeTask();
          return;
        }
        braskMetrics.recordCounter('throttler.taskQueueIsFull', 'Count', 1);
        const message = `Cannot add new tasks, queue is full (${maxSize})`;
        log.error(message);
        reject(new Error(message));
      }),
  };
}

export type Throttler = ReturnType<typeof createThrottler>;
