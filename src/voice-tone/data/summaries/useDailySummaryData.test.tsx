/*
 * Exercises the day-summary hook, its shared context and the silo's caches against a simulated
 * phone and cloud. A typical test adds conversations to the service, opens two screens under one
 * provider, lets fake time pass until requests settle, and then compares counts, errors or the
 * list of requested days. Nothing arrives unless the clock is moved, so a check before a call of
 * pass sees only what was known at once. The silo lives outside React and outlasts a test, which
 * is why its cache is cleared before the next one. A restart is imitated by clearing that cache
 * and opening new screens.
 */
import { act, renderHook } from '@testing-library/react';
import { DateTime } from 'luxon';
import { use } from 'react';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
// This is imported early, because fake time doesn't load what the silo waits for.
import '#platform/uploads';
import { range } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { forgetPerson } from '#simulator/testing';

import { startToneStore } from '../../toneStore.fixtures';
import { setCalendarSyncIsEnabled } from '../band';
import type { VbmDailySummary } from '../records';
import { hearConversation } from '../sessions/hearConversation.fixtures';
import { DailySummaryDataContext, DailySummaryDataProvider } from './DailySummaryDataProvider';
import {
  getDailySummaryFromCache,
  getTodaysSessions,
  registerUIUpdateListener,
  toneDataChanged,
  conversationDeleted,
  useDailySummaryData,
  useToneDomainHubData,
  VbmSummaryDataSilo,
} from './index';

const { appState, network, permissions, steps, storage, voice } = simulatedPhone;
const { addToneDay } = simulatedHealthData;
const service = simulatedCloud.service('healthData');

const MAYA = 'person-maya';
const today = DateTime.fromISO('2025-06-13T12:00');
const dayBack = (days: number) => createTimeWindow('D', today.minus({ days }));
const textOf = (days: number) => today.minus({ days }).toFormat('yyyy-MM-dd');

/**
 * The async variant also lets promises run between timers, and act applies the state changes that
 * result. One second is enough for an answer that isn't delayed.
 */
const pass = (ms = 1000) => act(() => vi.advanceTimersByTimeAsync(ms));
/** The days that were requested from the service, in order. */
const askedDays = () =>
  service.requests().flatMap(({ body }) => /"timeString":"([\d-]+)"/.exec(body)?.[1] ?? []);

// Fake timers are installed first, so that timers started by the steps below are already under the
// test's control.
beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  await forgetPerson();
  startToneStore();
  VbmSummaryDataSilo.clearCache();
});

/** Opens two screens that share their days, like the tile and the landing page. */
async function openScreens() {
  // Both hooks sit under one provider, so they share loaded days, while each keeps its own current
  // day.
  const { result, unmount } = renderHook(
    () => ({
      tile: useDailySummaryData(DailySummaryDataContext),
      page: useDailySummaryData(DailySummaryDataContext),
      context: use(DailySummaryDataContext),
    }),
    { wrapper: DailySummaryDataProvider },
  );
  // Without this, the screens' listeners would stay registered and react to changes in later
  // tests.
  onTestFinished(unmount);
  // Neither screen has a day yet, so setInitialTimeWindow takes effect here. On a screen that
  // already had one it would do nothing.
  act(() => {
    result.current.tile.setCurrentTimeWindow(dayBack(0));
    result.current.page.setInitialTimeWindow(dayBack(0));
  });
  await pass();
  return result;
}

/**
 * Gives undefined for a day without data, and 0 for a day that is known to be empty. The tests
 * rely on this difference.
 */
const countOf = ({ data }: { data: VbmDailySummary | undefined }) => data?.sessions.length;

test('thirty quick steps back ask for each day once, and show the last', async () => {
  addToneDay(MAYA, textOf(30), { count: 2 });
  const screens = await openScreens();
  // The end of a range is left out, so this steps through days 1 to 30. The last step sets days
  // 31, 32 and 33 for preloading.
  for (const days of range(1, 31)) {
    // A separate act for each step renders that day before the next one is chosen. A single act
    // around the loop would batch the steps, and the days between would never be shown.
    act(() => {
      screens.current.page.setCurrentTimeWindow(dayBack(days));
      screens.current.page.setTimeWindowsToPreload(range(days + 1, days + 4).map(dayBack));
    });
  }
  // No time has passed since the last step, so day 30 can't have an answer yet.
  expect(screens.current.page).toMatchObject({ data: undefined, loading: true });
  await pass();

  expect(screens.current.page).toMatchObject({ loading: false, error: undefined });
  expect(countOf(screens.current.page)).toBe(2);
  // Today comes from opening the screens, 1 to 30 from the steps and 31 to 33 from the last
  // preload list: 34 days, in this order and without a repeat.
  expect(askedDays()).toEqual(range(0, 34).map(textOf));

  // Day 31 was preloaded, so its empty list is there without any time passing.
  act(() => screens.current.page.setCurrentTimeWindow(dayBack(31)));
  expect(countOf(screens.current.page)).toBe(0);
});

test('a day shows what the phone knows, and then what the service says', async () => {
  await hearConversation();
  addToneDay(MAYA, textOf(0), { count: 2 });
  // The delay is longer than the second that openScreens lets pass, so the first checks see only
  // the phone's own conversation. After 5000 ms more, the service's two join it, which makes
  // three.
  service.delay(5000);
  const screens = await openScreens();
  expect(screens.current.page.loading).toBe(true);
  expect(countOf(screens.current.page)).toBe(1);
  await pass(5000);
  expect(countOf(screens.current.page)).toBe(3);
});

test('offline, a day that the phone has heard is there, and another tells why it is not', async () => {
  await hearConversation();
  network.goOffline();
  const screens = await openScreens();
  expect(countOf(screens.current.page)).toBe(1);

  act(() => screens.current.page.setCurrentTimeWindow(dayBack(1)));
  await pass();
  const { error, data, loading } = screens.current.page;
  // An unreachable day has to stay undefined, because an empty list would claim that nobody spoke
  // on it.
  expect([error?.name, data, loading]).toEqual(['NetworkNotReachableError', undefined, false]);

  // Newer conversations are added to the service's earlier answer.
  act(() => screens.current.page.setCurrentTimeWindow(dayBack(0)));
  await act(() => hearConversation());
  // The hook compares this text with the one before and ignores a repeat. The time that has passed
  // between two calls keeps the stamps different.
  act(() => screens.current.page.setLastRefresh(DateTime.utc().toISO()));
  await pass();
  expect(countOf(screens.current.page)).toBe(2);

  network.goOnline();
  act(() => screens.current.page.setCurrentTimeWindow(dayBack(1)));
  act(() => screens.current.page.setLastRefresh(DateTime.utc().toISO()));
  await pass();
  expect(screens.current.page).toMatchObject({ error: undefined, data: { sessions: [] } });
});

describe('after a restart without a network', () => {
  async function restartOffline() {
    // The network goes first, so that the new screens can show only what the storage still holds.
    network.goOffline();
    // Only this cache is lost, because the phone's storage outlasts a restart.
    VbmSummaryDataSilo.clearCache();
    return openScreens();
  }

  test('a day is as the service told it last, for a week', async () => {
    // Six days back is the last day that outlasts the restart and seven the first that doesn't, so
    // the pair marks the edge of the week.
    for (const days of [0, 6, 7]) addToneDay(MAYA, textOf(days), { count: 2 });
    const before = await openScreens();
    for (const days of [6, 7]) {
      act(() => before.current.page.setCurrentTimeWindow(dayBack(days)));
      await pass();
    }
    const { page, tile } = before.current;
    // The page has ended on day 7 while the tile stayed on today. Both have their data before the
    // restart, so a gap afterwards is due to the age of the day.
    expect([countOf(page), countOf(tile)]).toEqual([2, 2]);

    const after = await restartOffline();
    expect(after.current.tile.data).toEqual(tile.data);
    expect((await getDailySummaryFromCache()).sessions).toHaveLength(2);
    act(() => after.current.page.setCurrentTimeWindow(dayBack(6)));
    await pass();
    expect(countOf(after.current.page)).toBe(2);
    act(() => after.current.page.setCurrentTimeWindow(dayBack(7)));
    await pass();
    expect(after.current.page.data).toBeUndefined();
  });

  // Offline, a day that was never loaded has no data. The empty list therefore shows that the
  // service's empty answer was stored, too.
  test('a day without conversations is known to be one', async () => {
    await openScreens();
    expect((await restartOffline()).current.page.data?.sessions).toEqual([]);
  });

  // The second case refuses writes to storage, so the deletion can't depend on saving a shortened
  // copy of the day.
  test.each([
    ['whatever the service said since', () => {}],
    ['not even on a full phone', () => steps.refuse('KeyValueStore.setItem')],
  ])('nothing is left of a conversation that was deleted, %s', async (_, prepare) => {
    for (const days of [0, 1]) addToneDay(MAYA, textOf(days), { count: 2 });
    const before = await openScreens();
    // Yesterday is loaded as well, so that the end of the test can tell the removal of one day
    // from the loss of both.
    await VbmSummaryDataSilo.refresh({ timeWindow: dayBack(1) });
    await pass();
    const id = before.current.page.data?.sessions[0]?.id ?? '';
    // Shows that the id was stored at all. Otherwise its absence further down would prove nothing.
    expect(JSON.stringify(storage.entries())).toContain(id);
    // Writes are refused only now, when both days are already in storage.
    prepare();
    act(() => conversationDeleted(id));
    // Another load of the same day follows the deletion, and its answer must not bring the id back
    // into storage.
    await act(() => VbmSummaryDataSilo.refresh({ timeWindow: dayBack(0) }));
    await pass();
    expect(JSON.stringify(storage.entries())).not.toContain(id);
    const after = await restartOffline();
    // Today is gone as a whole after the restart, while yesterday still has its two conversations.
    expect(after.current.page.data).toBeUndefined();
    act(() => after.current.page.setCurrentTimeWindow(dayBack(1)));
    await pass();
    expect(countOf(after.current.page)).toBe(2);
  });
});

test('news of a band show everywhere after one request, and a pull asks again', async () => {
  voice.enrol();
  const screens = await openScreens();
  // The hook doesn't load again on such news by itself. A screen has to pass the time on to
  // setLastRefresh, as this listener does for both.
  onTestFinished(
    registerUIUpdateListener((time) => {
      screens.current.tile.setLastRefresh(time);
      screens.current.page.setLastRefresh(time);
    }),
  );
  addToneDay(MAYA, textOf(0), { count: 3 });
  await pass(1);
  await act(async () => {
    // The promise isn't awaited, because timers that it may wait for move only with the next line.
    void toneDataChanged('sync');
    await vi.advanceTimersByTimeAsync(1000);
  });
  expect([countOf(screens.current.tile), countOf(screens.current.page)]).toEqual([3, 3]);
  // One request is from opening the screens and one from the news, although two screens passed the
  // same time on.
  expect(askedDays()).toEqual([textOf(0), textOf(0)]);

  // This stamp is later than the last answer, so the figures at hand won't do and a third request
  // follows.
  act(() => screens.current.page.setLastRefresh(DateTime.utc().toISO()));
  await pass();
  expect(askedDays()).toHaveLength(3);
});

test('after a deletion of all nothing of any day is left, not even when the service is out of reach', async () => {
  addToneDay(MAYA, textOf(0));
  addToneDay(MAYA, textOf(1));
  const screens = await openScreens();
  act(() => screens.current.page.setCurrentTimeWindow(dayBack(1)));
  await pass();
  expect(countOf(screens.current.page)).toBe(4);

  // With the service out of reach, no new answer can hide figures that the deletion left behind.
  network.goOffline();
  await act(() => toneDataChanged('erasure'));
  await pass();
  // The whole shared map is emptied, including today, which the page no longer shows.
  expect(screens.current.context.dataMap).toEqual({});
  expect(screens.current.page.error?.name).toBe('NetworkNotReachableError');
});

test('home and hub share what the screens have asked for', async () => {
  addToneDay(MAYA, textOf(0), { count: 2 });
  const cards = renderHook(() => ({ day: useToneDomainHubData(), sessions: getTodaysSessions() }), {
    wrapper: DailySummaryDataProvider,
  });
  onTestFinished(cards.unmount);
  // The cards only read what is there. Without a screen that asks for the day, both stay
  // undefined.
  expect(cards.result.current).toEqual({ day: undefined, sessions: undefined });
  // Called before the day is loaded and awaited after it, this shares the screens' load, as the
  // single request below shows.
  const summary = getDailySummaryFromCache();
  await openScreens();

  expect(cards.result.current.sessions).toHaveLength(2);
  expect(cards.result.current.day?.binMapping).toHaveLength(5);
  expect((await summary).sessions).toHaveLength(2);
  expect(askedDays()).toHaveLength(1);

  service.refuse(503);
  void VbmSummaryDataSilo.refresh({ timeWindow: dayBack(0) });
  await pass(30_000);
  // A failed refresh leaves the earlier sessions in place.
  expect(cards.result.current.sessions).toHaveLength(2);
});

test('a moment names its meeting, until the person takes their leave back', async () => {
  addToneDay(MAYA, textOf(0), { count: 12, utterances: 200 });
  permissions.set('calendar', 'granted');
  await setCalendarSyncIsEnabled(true);
  const screens = await openScreens();
  // Collects the different titles over all notable moments. Moments without calendar events add
  // nothing.
  const titlesOf = (summary: VbmDailySummary | undefined) => [
    ...new Set(
      summary?.dailyAggregation.notableMoments?.flatMap(({ calendarEvents = [] }) =>
        calendarEvents.map(({ title }) => title),
      ),
    ),
  ];
  expect(titlesOf(screens.current.page.data)).toContain('Design review');
  expect(titlesOf(await getDailySummaryFromCache())).toContain('Design review');
  // The shared map stays without titles. They are added to a copy when the day is read, so a
  // withdrawn permission leaves none behind in the map.
  expect(titlesOf(screens.current.context.dataMap[textOf(0)])).toEqual([]);

  // A changed permission isn't noticed by itself. The hook asks for events again when the app
  // returns to the front, hence the way through the background.
  act(() => appState.set('background'));
  permissions.set('calendar', 'denied');
  act(() => appState.set('active'));
  await pass();
  expect(titlesOf(screens.current.page.data)).toEqual([]);
  expect(titlesOf(await getDailySummaryFromCache())).toEqual([]);
});

test("a developer's figures stay on a page that opens with them", async () => {
  const first = await openScreens();
  const figures = { sessions: [], dailyAggregation: { binMapping: [9, 0, 0, 0, 0] } };
  act(() => first.current.context.addData([textOf(0), figures]));
  // React batches the two calls, so yesterday is never drawn. Today still comes back as a new
  // object, which makes the hook follow the day afresh, as on a page that has just opened.
  act(() => {
    first.current.page.setCurrentTimeWindow(dayBack(1));
    first.current.page.setCurrentTimeWindow(dayBack(0));
  });
  await pass();
  expect(first.current.page.data).toEqual(figures);
});

test('one conversation that is deleted leaves alone, though no day can be loaded after that', async () => {
  addToneDay(MAYA, textOf(0));
  const screens = await openScreens();
  const [first] = screens.current.page.data?.sessions ?? [];
  const duration = screens.current.page.data?.dailyAggregation.totalSessionsDurationMillis ?? 0;

  // The service fails before the deletion, so the new count can't come from a fresh answer. It is
  // the day's four conversations less one.
  service.refuse(503);
  act(() => conversationDeleted(first?.id ?? ''));
  await pass();
  expect(countOf(screens.current.page)).toBe(3);
  expect((await getDailySummaryFromCache()).sessions).toHaveLength(3);
  // The total has to shrink along with the list, so the day's aggregation can't be left as the
  // service sent it.
  expect(screens.current.page.data?.dailyAggregation.totalSessionsDurationMillis).toBeLessThan(
    duration,
  );
});
