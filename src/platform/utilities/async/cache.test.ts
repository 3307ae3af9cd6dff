/*
 * Checks when `cache` loads again. The loads are numbered, so an answer of 1 shows that the first
 * was kept, and 2 that there was another.
 */
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { cache } from './cache';
import { sleep } from './sleep';

function counting() {
  let loads = 0;
  return vi.fn(async () => (loads += 1));
}

test('calls share one answer for its lifetime, also while it is on its way', async () => {
  const [get] = cache(counting(), 60_000);

  expect(await Promise.all([get(), get()])).toEqual([1, 1]);
  simulatedPhone.clock.jump(59_000);
  expect(await get()).toBe(1);
  simulatedPhone.clock.jump(1000);
  expect(await get()).toBe(2);
});

// The load now lies an hour in the future. Its negative age must not count as young, or the answer
// would stay for over an hour.
test('a clock that is set back does not lengthen the lifetime', async () => {
  const [get] = cache(counting(), 60_000);
  await get();

  simulatedPhone.clock.jump(-3_600_000);

  expect(await get()).toBe(2);
});

test('a failure is not kept', async () => {
  const [get] = cache(counting().mockRejectedValueOnce(new Error('offline')), 60_000);

  await expect(get()).rejects.toThrow('offline');
  expect(await get()).toBe(1);
});

test.each([
  ['answer', () => Promise.resolve(-1)],
  ['failure', () => Promise.reject(new Error('late'))],
])('a late %s from before an invalidation changes nothing', async (_, settle) => {
  const load = counting().mockImplementationOnce(() => sleep(5).then(settle));
  const [get, invalidate] = cache(load, 60_000);

  const early = get();
  invalidate();
  // The replaced first call doesn't count, so this second load answers 1. If the late outcome
  // removed it, the last `get` would answer 2.
  expect(await get()).toBe(1);
  await Promise.allSettled([early]);

  expect(await get()).toBe(1);
});
