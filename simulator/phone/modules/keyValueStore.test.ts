import { expect, test } from 'vitest';

import { KeyValueStore } from '#native';

import { storage } from './keyValueStore';

test('keeps texts by key', async () => {
  storage.set('a', '1');
  await KeyValueStore.setItem('b', '');
  await KeyValueStore.setMany({ c: '3', d: '4', e: '5' });
  await KeyValueStore.removeItem('c');
  await KeyValueStore.removeMany(['d', 'unknown']);

  expect(await KeyValueStore.getAllKeys()).toEqual(['a', 'b', 'e']);
  expect(await KeyValueStore.getMany(['a', 'b', 'c'])).toEqual({ a: '1', b: '', c: null });
  expect(await KeyValueStore.getItem('constructor')).toBeNull();
});

test('a failing storage rejects and loses nothing', async () => {
  storage.set('a', '1');
  storage.setFailing(true);

  await expect(KeyValueStore.getItem('a')).rejects.toThrow('STORAGE_FAILED');
  await expect(KeyValueStore.setItem('a', '2')).rejects.toThrow('STORAGE_FAILED');
  await expect(KeyValueStore.removeItem('a')).rejects.toThrow('STORAGE_FAILED');
  expect(storage.entries()).toEqual({ a: '1' });
});
