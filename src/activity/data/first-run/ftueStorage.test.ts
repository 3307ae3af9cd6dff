import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  FtueStorageListenerHandler,
  getFtueStorageValueOrNull,
  markFtueAsCompleted,
} from '../index';

const KEY = 'ACTIVITY_SHOW_FTUE_STORAGE_KEY';
const { storage } = simulatedPhone;

test('a listener hears of the end of the introduction once it is stored, and other fields stay', async () => {
  storage.set(KEY, '{"shouldShowFtue":true,"page":2}');
  const handler = FtueStorageListenerHandler.getInstance();
  const [staying, leaving] = [vi.fn<() => unknown>(() => storage.get(KEY)), vi.fn<() => void>()];
  for (const listener of [staying, staying, leaving]) handler.registerListener(listener);
  handler.deregisterListener(leaving);
  await markFtueAsCompleted();

  expect(staying).toHaveBeenCalledExactlyOnceWith({ shouldShowFtue: false, page: 2 });
  expect(staying).toHaveReturnedWith('{"shouldShowFtue":false,"page":2}');
  expect(leaving).not.toHaveBeenCalled();
});

test.each(['', '{"shouldSh', 'null'])(
  'the text "%s" counts as none, and is replaced',
  async (text) => {
    storage.set(KEY, text);
    expect(await getFtueStorageValueOrNull()).toBeNull();

    await markFtueAsCompleted();
    expect(await getFtueStorageValueOrNull()).toEqual({ shouldShowFtue: false });
  },
);
