import { act, renderHook } from '@testing-library/react';
import { DateTime } from 'luxon';
import { use } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { sleepEventsManager } from '#biometrics/data';
import { homePageManager } from '#home/feed';
import { Authentication } from '#platform/authentication';
import { ONE_DAY_MS, ONE_HOUR_MS } from '#platform/utilities';
import { simulatedCloud, simulatedInsights } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { loadPresentableData, registerPresentableData } from '../feed/home/listener';
import { messageWidget } from '../insights.fixtures';
import { insightsManifest } from '../manifest';
import { handleDataDeletion, isWithinDataDeletionPeriod } from './dataDeletion';
import { getInsightsDataLoader } from './getInsightsDataLoader';
import {
  InsightWidgetDataContext,
  InsightWidgetDataContextProvider,
} from './InsightWidgetDataContext';
import { getCacheKey, insightsWidgetReadCacheClient as cache } from './readCache';
import { getInsightsWidgets } from './service/getInsightsWidgets';

const service = simulatedCloud.service('insights');
const load = getInsightsDataLoader(getInsightsWidgets);
const SLEEP = { key: getCacheKey('SLEEP'), widgetStrategy: 'SLEEP' };
const GENERAL = { key: getCacheKey() };

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  cache.clear();
});

async function becomeTheo() {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await Authentication.setCurrentPersonId('person-theo');
}

/** Gives the keys of all cards that one load of the feed brings. */
async function loadFeed() {
  const request = {
    origin: 'initialize',
    requestId: 1,
    cacheTimeoutMs: 1000,
    aboveTheFoldTimeoutMs: 5000,
    belowTheFoldTimeoutMs: 12_000,
    requestStartDateTime: DateTime.now(),
    requestEndDateTime: DateTime.now(),
  };
  const keys: string[] = [];
  for await (const registered of registerPresentableData()) {
    for (const card of registered ?? []) {
      for await (const loaded of loadPresentableData(request, card))
        keys.push(...(loaded ?? []).map(({ key }) => key));
    }
  }
  return keys;
}

describe('the loader', () => {
  test('asks for the sleep insight each time', async () => {
    const first = await load(SLEEP);
    simulatedInsights.changeSleep();
    expect(await load(SLEEP)).not.toEqual(first);
  });

  test.each([
    [['a', 'b', 'c'], 1],
    [[], 0],
  ])('takes of the sleep insights %j at most the first', async (titles, count) => {
    simulatedInsights.setAnswer({ insightWidgets: titles.map((title) => messageWidget(title)) });
    expect(await load(SLEEP)).toMatchObject(
      titles.slice(0, count).map((title) => messageWidget(title)),
    );
  });

  test('fails on an answer without a list, and keeps nothing of it', async () => {
    simulatedInsights.setAnswer({});
    await expect(load(GENERAL)).rejects.toMatchObject({ name: 'InsightLoadError' });
    simulatedInsights.setAnswer();
    expect(await load(GENERAL)).toHaveLength(3);
  });

  test.each([
    ['59 minutes', 1, async () => simulatedPhone.clock.jump(ONE_HOUR_MS - 60_000)],
    ['61 minutes', 2, async () => simulatedPhone.clock.jump(ONE_HOUR_MS + 60_000)],
    ['a change of person', 2, becomeTheo],
    ['a deletion of data', 2, handleDataDeletion],
  ])('has, after %s, asked %i times for the other insights', async (_event, requests, happen) => {
    await load(GENERAL);
    await happen();
    await load(GENERAL);
    expect(service.requests()).toHaveLength(requests);
  });
});

test('the feed gets a card for each insight, and none while data is being deleted', async () => {
  expect(await loadFeed()).toEqual([
    'pct://insights/sleep/0',
    ...[0, 1, 2].map((index) => `pct://insights/general/${index}`),
  ]);
  await handleDataDeletion();
  expect(await loadFeed()).toEqual([]);
});

test('what home remembers of the insights no longer fits after a deletion of data', async () => {
  const [card] = (await registerPresentableData().next()).value ?? [];
  const getBasis = async () => (await card?.remembered?.())?.getBasis?.();
  const before = await getBasis();
  expect(await getBasis()).toBe(before);
  await handleDataDeletion();
  expect(await getBasis()).not.toBe(before);
});

describe('the deletion of data', () => {
  test.each([
    [ONE_DAY_MS - 60_000, true],
    [ONE_DAY_MS, false],
    [-ONE_HOUR_MS, true],
  ])('is, %i ms after the request, under way: %s', async (passed, isUnderWay) => {
    await handleDataDeletion();
    simulatedPhone.clock.jump(passed);
    expect(await isWithinDataDeletionPeriod()).toBe(isUnderWay);
  });

  test("is one person's affair, also when others follow", async () => {
    await handleDataDeletion();
    await becomeTheo();
    expect(await isWithinDataDeletionPeriod()).toBe(false);
    await Authentication.setCurrentPersonId('person-maya');
    expect(await isWithinDataDeletionPeriod()).toBe(true);
  });

  test('is not under way when the stored time is none', async () => {
    await handleDataDeletion();
    const [key = ''] = Object.keys(simulatedPhone.storage.entries()).filter((name) =>
      name.startsWith('insightsClearTimestamp'),
    );
    simulatedPhone.storage.set(key, 'yesterday');
    expect(await isWithinDataDeletionPeriod()).toBe(false);
  });

  test('goes on for the other domains when its time cannot be stored', async () => {
    simulatedPhone.steps.refuse('KeyValueStore.setItem');
    await handleDataDeletion();
    await vi.waitFor(() =>
      expect(simulatedPhone.metrics.values('insightsDeleteRequestHandledSuccess', 'Count')).toEqual(
        [0],
      ),
    );
  });
});

describe('the provider', () => {
  const mount = () =>
    renderHook(() => use(InsightWidgetDataContext), { wrapper: InsightWidgetDataContextProvider });

  test('loses none of several reports at once, and takes no error that is none', () => {
    const { result } = mount();
    const { addLoading, addError } = result.current;
    act(() => {
      addLoading(['a', true]);
      addLoading(['b', true]);
      addLoading(['a', false]);
      addError(['a', undefined]);
    });
    expect(result.current.loadingMap).toEqual({ a: false, b: true });
    expect(result.current.errorMap).toStrictEqual({});
  });

  test.each([
    [true, undefined],
    [false, []],
  ])('hears that the night has changed (%s) or not', async (isLastModifiedTimeModified, kept) => {
    await insightsManifest.prepare();
    const reloadCards = vi.spyOn(homePageManager, 'requestDataReload');
    await cache.fill(SLEEP.key, 'SLEEP', async () => []);
    await cache.fill(GENERAL.key, undefined, async () => []);
    const type = 'todaySleepSummaryRefreshed';
    sleepEventsManager.dispatch(type, { type, lastModifiedTime: null, isLastModifiedTimeModified });
    expect(cache.getCachedValue(SLEEP.key, 'SLEEP')).toEqual(kept);
    expect(cache.getCachedValue(GENERAL.key)).toEqual(kept);
    expect(reloadCards).toHaveBeenCalledTimes(isLastModifiedTimeModified ? 1 : 0);
  });

  test("asks anew on the next day: last night's sleep is no longer last night's", async () => {
    await insightsManifest.prepare();
    const reloadCards = vi.spyOn(homePageManager, 'requestDataReload');
    const type = 'todaySleepSummaryRefreshed';
    const event = { type, lastModifiedTime: null, isLastModifiedTimeModified: false } as const;
    await cache.fill(GENERAL.key, undefined, async () => []);
    simulatedPhone.clock.set('2025-06-14T00:00:01');
    sleepEventsManager.dispatch(type, event);
    expect(cache.getCachedValue(GENERAL.key)).toBeUndefined();
    sleepEventsManager.dispatch(type, event);
    expect(reloadCards).toHaveBeenCalledOnce();

    // The next test starts on the first day again, which would count as another new day.
    simulatedPhone.clock.set('2025-06-13T15:00');
    sleepEventsManager.dispatch(type, event);
  });
});
