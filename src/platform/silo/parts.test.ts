/*
 * Checks the two building blocks directly, in cases that are hard to see through a silo.
 */
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { DataSiloListenerRegistry, ExpiringDataSiloCache } from './index';

test('data that has expired already leaves an older entry readable', () => {
  const cache = new ExpiringDataSiloCache<number>();
  cache.putData('key', 1, null);
  // The expired entry is ignored instead of replacing the first. A caller that wants the old one
  // gone must delete it before.
  cache.putData('key', 2, DateTime.now().minus({ seconds: 1 }));
  expect(cache.getData('key')).toBe(1);
});

test('a dispatch calls every listener, and then fails with the first error', async () => {
  const registry = new DataSiloListenerRegistry<number>();
  const listeners = ['first', 'second'].map((message) =>
    vi.fn(() => {
      throw new Error(message);
    }),
  );
  for (const listener of listeners) registry.addListener('key', listener);

  const dispatch = registry.dispatchDataContainer('key', { type: 'Success', data: 1 });
  // Checked before awaiting, because the listeners run synchronously and only the failure arrives
  // through the promise.
  expect(listeners[1]).toHaveBeenCalledOnce();
  await expect(dispatch).rejects.toThrow('first');

  for (const listener of listeners) registry.removeListener('key', listener);
  expect(registry.hasActiveListeners('key')).toBe(false);
});
