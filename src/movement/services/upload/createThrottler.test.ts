/*
 * Checks the order, the limit on parallel tasks and the refusals of the throttler, with tasks that
 * end only when the test lets them.
 */
import { expect, test, vi } from 'vitest';

import { createThrottler } from './createThrottler';

test('two run at a time, the oldest first, and a failure stops nobody else', async () => {
  const { addTask } = createThrottler(10, 2);
  const ends: (() => void)[] = [];
  const begun: number[] = [];
  const add = (number: number) =>
    addTask(async () => {
      begun.push(number);
      await new Promise<void>((resolve) => ends.push(resolve));
      if (number === 1) throw new Error('lost');
      return number;
    });

  const outcomes = Promise.allSettled([1, 2, 3, 4].map(add));
  // No await comes before this, so the first two must begin as soon as they're added.
  expect(begun).toEqual([1, 2]);
  // Task 1 throws once released, and its place must still pass to task 3.
  ends[0]?.();
  await vi.waitFor(() => expect(begun).toEqual([1, 2, 3]));
  ends[1]?.();
  ends[2]?.();
  await vi.waitFor(() => expect(begun).toEqual([1, 2, 3, 4]));
  ends[3]?.();
  expect((await outcomes).map(({ status }) => status)).toEqual([
    'rejected',
    'fulfilled',
    'fulfilled',
    'fulfilled',
  ]);
});

test('a full queue refuses', async () => {
  const { addTask } = createThrottler(1, 1);
  const never = () => new Promise<never>(() => {});
  void addTask(never);
  // The first task runs and this one fills the queue of 1, so the third is refused.
  void addTask(never);
  await expect(addTask(never)).rejects.toThrow('Cannot add new tasks, queue is full (1)');
  expect(() => createThrottler(0, 1)).toThrow('Queue size should be larger than 0');
  expect(() => createThrottler(1, 0)).toThrow('Max tasks to run in parallel');
});
