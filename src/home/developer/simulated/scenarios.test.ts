/*
 * Plays the scenarios through a real `HomePageManager` on a fake clock and checks which card keys
 * are loaded at which time. `play` sets up one showing and returns the means to move time, refresh
 * and watch reload requests. Time stands still until a test advances it, so each expectation holds
 * for an exact moment. The last test drives the tile generator directly, without a manager.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { DEVICE_SYNC_ORIGIN, HomePageManager } from '#home/feed';

import { handleDefaultMetricTiles, STEPS_TILE } from './fakeTiles';
import { getRivuzeFakeManifests } from './getRivuzeFakeManifests';
import type { FeedScenario } from './scenarios';

function play(scenario: FeedScenario) {
  const manager = HomePageManager();
  // The spy passes the request on to the manager, so a reload really happens as well as being
  // counted.
  const requestFeedReload = vi.fn(manager.requestDataReload);
  manager.setManifests(getRivuzeFakeManifests(scenario, { requestFeedReload }));
  // Not awaited, because the waits inside run on the fake clock, which moves only once `keysAfter`
  // is called.
  void manager.initialize();

  async function keysAfter(ms: number) {
    await vi.advanceTimersByTimeAsync(ms);
    return [...manager.getLoadedSlots().values()].flat().map(({ key }) => key);
  }
  // Uses an origin other than a reload, as a person's or device's refresh would.
  const refresh = () => void manager.refresh(DEVICE_SYNC_ORIGIN, undefined, true);
  return { keysAfter, refresh, requestFeedReload };
}

beforeEach(() => void vi.useFakeTimers());

test.each<[FeedScenario, string, number]>([
  ['Default', 'pct://tone/conversationsFeedCard/2', 10_000],
  ['SingleDynamicCardDelayed', 'pct://activity/stepsFeedCard/1', 6000],
  ['DomainDelayedRegister', 'pct://body/scanResultsFeedCard/1', 4000],
])('%s brings %s after %i ms', async (scenario, key, delayMs) => {
  // Looks half a second before and after the expected time: for 10,000 ms, the card must be absent
  // at 9500 and present at 10,500.
  const { keysAfter } = play(scenario);
  expect(await keysAfter(delayMs - 500)).not.toContain(key);
  expect(await keysAfter(1000)).toContain(key);
});

test.each<[FeedScenario, string]>([
  ['SingleCardOnUpdate', 'pct://body/upcomingScanCard/1'],
  ['EmptyFeed', 'pct://activity/stepsFeedCard/1'],
  ['FeedReloadRequest', 'pct://activity/stepsFeedCard/2'],
])('%s brings %s with the second load, at every showing', async (scenario, key) => {
  // The second showing builds new manifests, and would fail if the load count survived from the
  // first.
  for (let showing = 0; showing < 2; showing += 1) {
    const { keysAfter, refresh } = play(scenario);
    expect(await keysAfter(4000)).not.toContain(key);
    refresh();
    // Leaves room for the one second that `EmptyFeed` waits in its second load.
    expect(await keysAfter(1500)).toContain(key);
  }
});

test('a requested reload asks for no further one', async () => {
  const { keysAfter, requestFeedReload } = play('FeedReloadRequest');
  // A minute is long enough for several ten-second rounds, so an endless chain of reloads would
  // show in the call count.
  expect(await keysAfter(60_000)).toContain('pct://activity/stepsFeedCard/2');
  expect(requestFeedReload).toHaveBeenCalledOnce();
});

test.each([
  [1, [undefined, 12_345]],
  [2, [12_345, 23_456]],
])('at load %i the steps tile goes through %j', async (loadCount, expected) => {
  const values = [];
  for await (const [tile] of handleDefaultMetricTiles(STEPS_TILE, loadCount)) {
    values.push(tile?.data.metricValueAndUnit?.value);
    // Must not be awaited: the tile's sleep starts only when the loop pulls the next value, after
    // this body ends. Awaiting would spend the 5000 ms before that sleep exists, and the loop
    // would hang.
    void vi.advanceTimersByTimeAsync(5000);
  }
  expect(values).toEqual(expected);
});
