import { expect, test, vi } from 'vitest';

import { promiseWithTimeout } from './timing';

test('an operation that takes too long fails with a text, and a failure stays what it is', async () => {
  vi.useFakeTimers();
  const tooLong = promiseWithTimeout(new Promise(() => {}), 500).catch((reason: unknown) => reason);
  await vi.advanceTimersByTimeAsync(500);
  expect(await tooLong).toBe('Timed out');
  await expect(promiseWithTimeout(Promise.reject(new Error('full')), 500)).rejects.toThrow('full');
});
