import { DateTime } from 'luxon';
import * as v from 'valibot';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { readCacheFromAsyncStorage, StoredDateTime, writeCacheToAsyncStorage } from '../index';

const { storage, metrics, log } = simulatedPhone;

const read = () => readCacheFromAsyncStorage('dates', 'Read', v.array(StoredDateTime));
const counted = (method: string) => metrics.list(method).map(({ value }) => value);

test('what was written is read back, and the log tells its length alone', async () => {
  const dates = [DateTime.now(), DateTime.now()];
  await writeCacheToAsyncStorage('dates', 'Write', JSON.stringify(dates));

  expect((await read())?.map(Number)).toEqual(dates.map(Number));
  expect([counted('Write'), counted('Read')]).toEqual([
    [0, 1],
    [0, 1],
  ]);
  const length = expect.stringContaining(`(${JSON.stringify(dates).length} characters)`);
  expect(log.messages({ level: 'info' })).toEqual([length, length]);
});

test.each([
  ['nothing', () => {}, 0, null],
  ['no JSON', () => storage.set('dates', '[1,'), 1, undefined],
  ['another form', () => storage.set('dates', '["tomorrow"]'), 1, undefined],
  ['a failing storage', () => storage.setFailing(true), 1, undefined],
])('%s has no value', async (_, prepare, errors, value) => {
  prepare();

  expect(await read()).toBe(value);
  expect(counted('Read')).toEqual([errors, 0]);
  expect(log.messages({ level: 'error' })).toHaveLength(errors);
});

test('a failed write is counted, not thrown', async () => {
  storage.setFailing(true);
  await writeCacheToAsyncStorage('dates', 'Write', '[]');

  expect(counted('Write')).toEqual([1, 0]);
});
