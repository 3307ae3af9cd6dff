/*
 * Checks the spacing, the early end and the time limit of the repeated attempts on a faked clock.
 */
import { expect, test, vi } from 'vitest';

import { trySeveralTimesSequential } from './trySeveralTimesSequential';

test('attempts begin at even intervals until one has a result or the time is up', async () => {
  vi.useFakeTimers();
  const start = Date.now();
  async function run(answer: (time: number) => Promise<string | null>) {
    const times: number[] = [];
    const outcome = trySeveralTimesSequential(15, 30_000, () => {
      times.push(Date.now() - start);
      return answer(times.length);
    });
    await vi.advanceTimersByTimeAsync(30_000);
    return { outcome: await outcome, count: times.length, second: times[1] };
  }
  // 30,000 ms over 15 attempts puts them 2000 ms apart. The last begins at 28,000, and a sixteenth
  // would fall on the end.
  expect(await run(async () => null)).toEqual({ outcome: null, count: 15, second: 2000 });
  const answerThird = async (time: number) => {
    if (time < 3) throw new Error('offline');
    return 'result';
  };
  expect(await run(answerThird)).toMatchObject({ outcome: 'result', count: 3 });
  // An attempt that never settles takes up the whole time, so no second one begins.
  expect(await run(() => new Promise(() => {}))).toMatchObject({ outcome: null, count: 1 });
});
