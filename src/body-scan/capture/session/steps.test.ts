import { expect, test, vi } from 'vitest';

import { chainExecute, conditionalExecute, noStatusUpdate, singleExecute } from './index';

const result = { status: 'failed' };

test('an action of an entry runs when the status has changed', async () => {
  const action = vi.fn(() => result);
  expect(await singleExecute({ status: 'detecting' }, 'detecting', action)).toBe(noStatusUpdate);
  expect(action).not.toHaveBeenCalled();
  expect(await singleExecute({ status: 'detecting' }, 'aligning', action)).toBe(result);
});

test('a value is cleared once it has been dealt with', async () => {
  const clear = vi.fn<(nothing: undefined) => void>();
  const fail = () => Promise.reject(new Error('unknown'));
  expect(await conditionalExecute(undefined, clear, fail)).toBe(noStatusUpdate);
  await expect(conditionalExecute('frame', clear, fail)).rejects.toThrow('unknown');
  expect(clear).not.toHaveBeenCalled();

  expect(await conditionalExecute('frame', clear, async () => result)).toBe(result);
  expect(clear).toHaveBeenCalledExactlyOnceWith(undefined);
});

test('a second action waits for a first without a result', async () => {
  const second = vi.fn(async () => ({ status: 'second' }));
  expect(await chainExecute(async () => result, second)).toBe(result);
  expect(second).not.toHaveBeenCalled();
  expect(await chainExecute(async () => noStatusUpdate, second)).toEqual({ status: 'second' });
});
