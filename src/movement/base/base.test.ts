/*
 * Checks the helpers that the movement code shares: the result cache, stored values, day
 * arithmetic under a developer's clock, expiry of addresses, and settings of the services. A fresh
 * start of the movement store comes before each test. Debug settings and service settings live in
 * module variables, so a test that changes them also puts them back or replaces them as its last
 * step.
 */
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import { startMovementStore, THEO } from '../movement.fixtures';
import { checkIfFirstTimeUser } from './checkIfFirstTimeUser';
import {
  clientConfigParams,
  fetchRemoteConfig,
  updateClientConfigParamsWithLocalConfig,
  updateClientConfigParamsWithRemoteConfig,
} from './configuration';
import {
  countDatesWithinThisMonth,
  daysSinceDateText,
  filterDatesThisWeek,
  isISODayToday,
  isPastExpiration,
  momentNow,
} from './dates';
import { isDebugFlagOverride, storeDebugSettings } from './debugFlags';
import { createResultCache, forgetResults } from './resultCache';
import { storedIsFirstTimeUser } from './storedValues';

beforeEach(startMovementStore);

const answer = (text: string) => () => Promise.resolve(text);

test('a cached answer comes at once, and the next one is fresh', async () => {
  const cache = createResultCache<string>();

  expect(await cache.getValue('key', 'FastAndBackgroundUpdate', answer('first'))).toBe('first');
  // This call gets the kept 'first' while its own request replaces it, so 'second' only shows up
  // in the call after it.
  expect(await cache.getValue('key', 'FastAndBackgroundUpdate', answer('second'))).toBe('first');
  expect(await cache.getValue('key', 'FastAndBackgroundUpdate', answer('third'))).toBe('second');
  expect(await cache.getValue('key', 'SlowAndCacheResult', answer('fourth'))).toBe('fourth');

  const fail = () => Promise.reject(new Error('offline'));
  await expect(cache.getValue('key', 'SlowAndCacheResult', fail)).rejects.toThrow('offline');
  // Neither failure removes 'fourth': the slow call rejects, while the fast one still answers from
  // the cache.
  expect(await cache.getValue('key', 'FastAndBackgroundUpdate', fail)).toBe('fourth');
});

test.each<[string, (cache: ReturnType<typeof createResultCache>) => unknown]>([
  ['its key was forgotten', (cache) => cache.deleteValue('key')],
  ['all was deleted', forgetResults],
  ['the person has changed', () => Authentication.setCurrentPersonId(THEO)],
])('no answer is kept that was asked for before %s', async (_, forget) => {
  const cache = createResultCache<unknown>();
  // Forgetting happens while the request is under way, so 'old' arrives only after the cache was
  // emptied.
  async function answerLate() {
    await forget(cache);
    return 'old';
  }
  // Whether this call rejects doesn't matter here, only what the cache holds afterwards.
  await cache.getValue('key', 'SlowAndCacheResult', answerLate).catch(() => {});

  expect(await cache.getValue('key', 'FastAndBackgroundUpdate', answer('new'))).toBe('new');
});

test('what is stored belongs to the person', async () => {
  await storedIsFirstTimeUser.write(false);
  await Authentication.setCurrentPersonId(THEO);
  expect(await storedIsFirstTimeUser.read()).toBeNull();
});

test('days follow the time that a developer has set', async () => {
  await storeDebugSettings({ flags: ['DISABLE_CSE'], now: '2025-06-04T23:30:00' });
  // The set day is a Wednesday, so its week runs from 2 June to 8 June. Only 31 May falls outside
  // the month, which leaves five days.
  const days = ['2025-05-31', '2025-06-01', '2025-06-02', '2025-06-04', '2025-06-08', '2025-06-09'];

  expect(filterDatesThisWeek(days)).toEqual(['2025-06-02', '2025-06-04', '2025-06-08']);
  expect(countDatesWithinThisMonth(days)).toBe(5);
  expect(isISODayToday('2025-06-04')).toBe(true);
  // Whole days are compared, so 23:30 adds nothing. 5 June gives -1, which counts as today, and 4
  // May is 31 days back.
  expect(['2025-06-05', '2025-06-04', '2025-06-03', '2025-05-04'].map(daysSinceDateText)).toEqual([
    'Today',
    'Today',
    '1 day ago',
    '31 days ago',
  ]);

  // The settings are still in memory, but a store build reads none of them, so the real clock
  // applies again.
  simulatedPhone.build.setType('store');
  expect(isDebugFlagOverride('DISABLE_CSE')).toBe(false);
  expect(Math.abs(momentNow().diff(DateTime.now()).as('seconds'))).toBeLessThan(5);
  await storeDebugSettings({ flags: [] });
});

test('an address without an expiry is not trusted', () => {
  expect([undefined, Date.now() - 1, Date.now() + 1000].map(isPastExpiration)).toEqual([
    true,
    true,
    false,
  ]);
});

test('requests follow the remote document, and the stage that a developer has chosen', async () => {
  expect(clientConfigParams.braskClientSideTimeoutMs).toBe(30_000);
  updateClientConfigParamsWithRemoteConfig({
    ...(await fetchRemoteConfig()),
    braskClientSideTimeoutMs: 4000,
  });
  expect(clientConfigParams.braskClientSideTimeoutMs).toBe(4000);

  // Read before the override, because the getter gives a different host afterwards.
  const own = clientConfigParams.braskDomain;
  updateClientConfigParamsWithLocalConfig('gamma.test', 'key');
  expect([clientConfigParams.braskDomain, clientConfigParams.braskApiKey]).toEqual([
    'gamma.test',
    'key',
  ]);
  // Without both arguments the local choice is dropped.
  updateClientConfigParamsWithLocalConfig();
  expect(clientConfigParams.braskDomain).toBe(own);
});

// Nothing is stored yet, and only a stored false makes somebody known.
test('whoever nobody knows is new', async () => {
  expect(await checkIfFirstTimeUser()).toBe(true);
});
