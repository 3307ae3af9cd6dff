/*
 * Drives a silo whose loads end only when a test ends them, and checks what its listeners hear,
 * what stays cached and how many loads begin. Each listener's calls are collected as a list of
 * data or state types, so one comparison covers both the states and their order. Loads are counted
 * from 0 across all keys, so the indexes passed to `answer` and `fail` depend on the order in
 * which the test caused loads.
 */
import { DateTime } from 'luxon';
import { describe, expect, test, vi } from 'vitest';

import { createMetrics } from '#platform/metrics';
import { simulatedPhone } from '#simulator/phone';

import { createDataSilo, createDataSiloMetricsListener, type DataListener } from './index';
import { changePerson, createStepsSilo, MONDAY, TUESDAY } from './silo.fixtures';

describe('loading', () => {
  test('demands share one load, and a later listener gets the cached data at once', async () => {
    const { silo, listen, answer, countLoads } = createStepsSilo();
    const [watching, other] = [listen(MONDAY, false), listen(TUESDAY, false)];
    expect(countLoads()).toBe(0);

    // The copy is a different object but builds the same key, "Steps-Monday", so it joins the
    // running load.
    const [first, second] = [listen(MONDAY), listen({ ...MONDAY })];
    // Load 0 answers the number 0. Since 0 is falsy, this also proves that the silo tests for a
    // cached state and not for truthy data.
    await answer(0, 0);

    for (const heard of [watching, first, second]) expect(heard).toEqual(['Loading', 0]);
    expect([listen(MONDAY), listen(MONDAY, false), other]).toEqual([[0], [0], []]);
    expect(silo.getCachedData(MONDAY)).toBe(0);
    expect(countLoads()).toBe(1);
  });

  // The second `listen` finds neither data nor a running load, so it begins load 1, and the first
  // listener hears that one too.
  test('a failure is not cached: the next demand tries again', async () => {
    const { listen, answer, fail } = createStepsSilo();
    const heard = listen(MONDAY);
    await fail(0);
    listen(MONDAY);
    await answer(1, 500);
    expect(heard).toEqual(['Loading', 'Error', 'Loading', 500]);
  });

  // The rejection becomes an error state inside the silo, so callers can await `refresh` without a
  // catch.
  test('a source that throws after all ends in an error state', async () => {
    const error = new Error('Broken');
    const silo = createDataSilo({ buildKey: String, loadData: () => Promise.reject(error) });
    expect(await silo.refresh('Monday')).toEqual({ type: 'Error', data: null, error });
  });

  test('data lasts through the instant of its expiry, and is then loaded again', async () => {
    // Only `Date` is faked. Real timers must keep running, because `answer` waits for `sleep(0)`.
    vi.useFakeTimers({ toFake: ['Date'] });
    const { silo, listen, answer } = createStepsSilo();
    const endOfDay = DateTime.now().endOf('day');
    listen(MONDAY);
    await answer(0, 500, endOfDay);

    vi.setSystemTime(endOfDay.toMillis());
    expect(silo.getCachedData(MONDAY)).toBe(500);
    vi.setSystemTime(endOfDay.toMillis() + 1);
    expect(silo.getCachedData(MONDAY)).toBeNull();

    const heard = listen(MONDAY);
    // This answer is already 1 ms past its expiry. Listeners still hear 600, but it isn't stored,
    // so the cache stays empty.
    await answer(1, 600, endOfDay);
    expect(heard).toEqual(['Loading', 600]);
    expect(silo.getCachedData(MONDAY)).toBeNull();
  });

  // In order, 500 is cached for a moment but not announced, because the refresh is still running.
  // The other way round, 500 is older than the kept 501 and is discarded.
  test.each([
    ['in order', [0, 1]],
    ['the wrong way round', [1, 0]],
  ])('a refresh runs beside a load and wins, when they end %s', async (_, order) => {
    const { silo, listen, answer } = createStepsSilo();
    const heard = listen(MONDAY);
    const refreshed = silo.refresh(MONDAY);
    for (const load of order) await answer(load, 500 + load);

    expect(await refreshed).toEqual({ type: 'Success', data: 501 });
    expect(heard).toEqual(['Loading', 'Loading', 501]);
    expect(silo.getCachedData(MONDAY)).toBe(501);
  });
});

// Load 1 fails while load 0 still runs, so the 500 of load 0 replaces the error. Later, load 3 has
// already provided 700 when load 2 answers, so 600 is older than what is kept and nobody hears it.
test('data that comes late replaces the error of a later load, but no later data', async () => {
  const { silo, listen, answer, fail } = createStepsSilo();
  const heard = listen(MONDAY);
  void silo.refresh(MONDAY);
  await fail(1);
  await answer(0, 500);
  expect(heard).toEqual(['Loading', 'Loading', 'Error', 500]);

  void silo.refresh(MONDAY);
  void silo.refresh(MONDAY);
  await answer(3, 700);
  await answer(2, 600);
  expect(heard.slice(4)).toEqual(['Loading', 'Loading', 700]);
});

describe('invalidation', () => {
  test('what is wanted loads at once, and the old data stays until a load succeeds', async () => {
    const { silo, listen, answer, fail, countLoads } = createStepsSilo();
    const heard = listen(MONDAY);
    await answer(0, 500);

    // The first listener still wants Monday, so this begins load 1 by itself.
    await silo.invalidate(MONDAY);
    await fail(1);
    expect(silo.getCachedData(MONDAY)).toBe(500);

    // The failed load left the key outdated. A new demand therefore begins load 2, although 500 is
    // still cached.
    listen(MONDAY);
    await answer(2, 600);
    expect(heard).toEqual(['Loading', 500, 'Loading', 'Error', 'Loading', 600]);
    expect(listen(MONDAY)).toEqual([600]);
    expect(countLoads()).toBe(3);
  });

  test('what is only watched, or no longer wanted, waits for the next demand', async () => {
    const { silo, listen, answer, countLoads } = createStepsSilo();
    const listener = () => {};
    silo.addDataListener(MONDAY, listener);
    listen(MONDAY, false);
    await answer(0, 500);
    silo.removeDataListener(MONDAY, listener);

    await silo.invalidate(MONDAY);
    expect(countLoads()).toBe(1);
    // The cached 500 is outdated, so the new listener gets "Loading" from its own load instead of
    // the old number.
    expect(listen(MONDAY)).toEqual(['Loading']);
  });

  // The invalidation marks every load begun so far as outdated. The answer of load 0 can still be
  // cached, but it doesn't clear the mark, so the next demand loads again in both cases.
  test.each([
    ['still runs', false],
    ['has ended', true],
  ])('a load from before it does not count when it %s', async (_, hasEnded) => {
    const { silo, listen, answer, countLoads } = createStepsSilo();
    void silo.refresh(MONDAY);
    await silo.invalidate(MONDAY);
    if (hasEnded) await answer(0, 500);

    listen(MONDAY);
    expect(countLoads()).toBe(2);
  });
});

test.each(['a change of person', 'clearCache'])(
  '%s forgets, drops late answers, and loads what is wanted',
  async (cause) => {
    const { silo, listen, answer, countLoads } = createStepsSilo();
    const [wanted, watched] = [listen(MONDAY), listen(TUESDAY, false)];
    void silo.refresh(TUESDAY);
    await answer(0, 500);
    await answer(1, 700);
    // Load 2 is still running when the cache is emptied, and it belongs to the old state. Its
    // caller gets an error instead of data that may be another person's.
    const late = silo.refresh(MONDAY);

    if (cause === 'clearCache') silo.clearCache();
    else await changePerson();
    await answer(2, 501);
    expect(await late).toMatchObject({ type: 'Error', error: { name: 'AnswerDroppedError' } });
    expect([MONDAY, TUESDAY].map(silo.getCachedData)).toEqual([null, null]);

    await answer(3, 20);
    // The second "Loading" comes from the refresh, the third from load 3, which the emptying
    // began. Tuesday is only watched, so its listener hears "Loading" but no load begins.
    expect(wanted).toEqual(['Loading', 500, 'Loading', 'Loading', 20]);
    expect(watched).toEqual(['Loading', 700, 'Loading']);
    expect(countLoads()).toBe(4);
  },
);

describe('listeners', () => {
  test('one that throws or removes itself keeps nothing from the rest', async () => {
    const { silo, listen, answer } = createStepsSilo();
    const once = vi.fn<DataListener<number>>(() => silo.removeDataListener(MONDAY, once));
    const broken = () => {
      throw new Error('Broken');
    };
    // `once` is added twice but kept once, and it removes itself during the first dispatch. The
    // listener that records comes last, so it would miss states if an earlier one stopped the
    // loop.
    for (const listener of [once, once, broken]) silo.addDataListener(MONDAY, listener, false);
    silo.addEventListener(broken);

    const heard = listen(MONDAY);
    await answer(0, 500);
    expect(heard).toEqual(['Loading', 500]);
    expect(once.mock.calls).toEqual([['Steps-Monday', { type: 'Loading', data: null }]]);
    expect(simulatedPhone.log.messages({ tag: 'Steps' })).toContain(
      'A listener failed: Error: Broken',
    );
  });

  test('all hear the states in order when one of them starts a load', async () => {
    const { silo, listen, answer } = createStepsSilo();
    // The refresh begins in the middle of announcing 500. Its "Loading" has to wait, or the second
    // listener would hear "Loading" before 500 and end on the wrong state.
    silo.addDataListener(MONDAY, (_, { data }) => data === 500 && void silo.refresh(MONDAY));
    const heard = listen(MONDAY);
    await answer(0, 500);
    expect(heard).toEqual(['Loading', 500, 'Loading']);
  });
});

test('its work is recorded', async () => {
  const { silo, listen, answer, fail } = createStepsSilo(createMetrics({ serviceName: 'Marks' }));
  silo.addEventListener(createDataSiloMetricsListener('Steps'));
  void silo.refresh(MONDAY);
  listen(MONDAY);
  await fail(0);
  await silo.invalidate(MONDAY);
  await answer(1, 500);

  const { metrics } = simulatedPhone;
  // The first refresh records no dispatch, because nobody listens yet. The two dispatches in a row
  // are the error and then the "Loading" of the load that the invalidation began.
  expect(metrics.list('Steps').map(({ metric }) => metric)).toEqual([
    'RequestRefresh',
    'RequestInFlight',
    'Error',
    'SuccessRate',
    'Error.Duration',
    'DispatchListeners',
    'DispatchListeners',
    'SuccessRate',
    'Success.Duration',
    'DispatchListeners',
  ]);
  expect(metrics.values('Steps', 'SuccessRate')).toEqual([0, 1]);
  expect(metrics.values('markAsInvalidated', 'SuccessRate')).toEqual([1]);
  expect(metrics.values('clearInvalidation', 'SuccessRate')).toEqual([1]);
});
