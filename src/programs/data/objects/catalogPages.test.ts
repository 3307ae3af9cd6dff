import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { Authentication } from '#platform/authentication';
import { cardsOf, getLabDomain, type BrowsePageConfigEntry, type FilterSet } from '#programs/base';
import { simulatedCloud, simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { cacheLabState, isWAIEnabledDao, loadDao, noteBookmark, resetBookmarksFromCards } from '.';
import { MAYA, startProgramsStore, THEO } from '../../programs.fixtures';

const catalog = simulatedCloud.service('programCatalog');
const ACTIVITY = [{ type: 'Domain', value: 'ACTIVITY' }];

/** Loads a page. Its entry in the slice tells how that went. */
const load = (filterParams: FilterSet = ACTIVITY, fromStart = true) =>
  loadDao('test', 'browseWorkoutsDao', { filterParams, fromStart }).catch(() => {});
const entryOf = (filters: FilterSet = ACTIVITY): BrowsePageConfigEntry | undefined =>
  getLabDomain().workoutsBrowsePageConfigs.get(JSON.stringify(filters));
const cardIds = (entry = entryOf()) =>
  entry?.config ? cardsOf(entry.config.browsePageItems).map(({ contentId }) => contentId) : [];
const pageRequests = () => catalog.requests().filter(({ url }) => url.includes('browseWorkouts'));

/** Ends the application and starts it again, with everything that it has stored. */
async function restart() {
  await cacheLabState();
  dispatch(getActionCreators().clearLabDomainState());
}

beforeEach(startProgramsStore);

test('further pages follow the first, each once however often the end is reached', async () => {
  await load();
  const first = cardIds();
  await Promise.all([load(ACTIVITY, false), load(ACTIVITY, false), load(ACTIVITY, false)]);
  expect(pageRequests()).toHaveLength(2);
  await load(ACTIVITY, false);

  expect(cardIds().slice(0, first.length)).toEqual(first);
  expect(cardIds()).toHaveLength(3 * first.length);
  expect(new Set(cardIds()).size).toBe(3 * first.length);

  while (entryOf()?.config?.paginationToken) await load(ACTIVITY, false);
  const asked = pageRequests().length;
  await load(ACTIVITY, false);
  await load();
  expect(pageRequests()).toHaveLength(asked);
  expect(pageRequests()[0]?.body).not.toContain('Domain');
});

test('a failed page leaves what was there, and can be tried again', async () => {
  await load();
  const before = cardIds();
  catalog.refuse(503);
  await load(ACTIVITY, false);
  expect(entryOf()).toMatchObject({ loading: false, nextPageLoading: false });
  expect(entryOf()?.error).toBeDefined();
  expect(cardIds()).toEqual(before);

  catalog.recover();
  await load(ACTIVITY, false);
  expect(entryOf()?.error).toBeUndefined();
  expect(cardIds().length).toBeGreaterThan(before.length);
});

test('what was loaded is there after a restart without a network, and no load spins for ever', async () => {
  await load();
  const before = cardIds();
  catalog.silence();
  void load(ACTIVITY, false);
  await vi.waitFor(() => expect(entryOf()?.nextPageLoading).toBe(true));
  await restart();

  catalog.recover();
  catalog.breakOff();
  // A page that is faster than the storage shows that it's loading.
  const configs = new Map([
    [JSON.stringify(ACTIVITY), { loading: true, nextPageLoading: false, lastSyncEpochMillis: 0 }],
  ]);
  dispatch(getActionCreators().updateWorkoutsBrowsePageConfigs(configs));
  await load();
  expect(cardIds()).toEqual(before);
  expect(entryOf()).toMatchObject({ loading: false, nextPageLoading: false });
});

test('going to the background again stores nothing while nothing has changed', async () => {
  await load();
  await cacheLabState();
  const stored = simulatedPhone.storage.entries();
  expect(Object.keys(stored).join()).toContain('browseWorkouts');

  noteBookmark('workout-disco-beginner', 'saved');
  await cacheLabState();
  const changed = Object.entries(simulatedPhone.storage.entries()).filter(
    ([key, value]) => stored[key] !== value,
  );
  expect(changed.map(([key]) => key)).toEqual([expect.stringContaining('bookmarks')]);
});

test('nobody finds what another person has loaded', async () => {
  await load();
  noteBookmark('workout-disco-beginner', 'saved');
  await restart();
  await Authentication.setCurrentPersonId(THEO);
  catalog.breakOff();
  await load();
  expect(cardIds()).toEqual([]);
  expect(getLabDomain().bookmarks).toEqual({});
  await Authentication.setCurrentPersonId(MAYA);
});

test('the latest twenty sets of filters are kept, and always the one that shows', async () => {
  await load();
  for (let index = 0; index < 25; index += 1) {
    await load([{ type: 'Number', value: String(index) }]);
  }
  const { size } = getLabDomain().workoutsBrowsePageConfigs;
  expect(size).toBe(20);
  expect(entryOf()).toBeDefined();
  expect(entryOf([{ type: 'Number', value: '0' }])).toBeUndefined();
});

test('when camera workouts come or go, the page that shows loads again', async () => {
  await load();
  const before = cardIds();
  const hasCameraWorkouts = () => cardIds().includes('sample-interactive');
  const wasOffered = hasCameraWorkouts();

  simulatedPhone.experiments.setTreatment('HORNEX_RIVUZE_401258', wasOffered ? 'C' : 'T1');
  simulatedPhone.experiments.setTreatment('HORNEX_RIVUZE_BETA_401280', wasOffered ? 'C' : 'T1');
  simulatedPhone.experiments.setTreatment('HORNEX_RIVUZE_STORE_567943', wasOffered ? 'C' : 'T1');
  isWAIEnabledDao.clearStatumCache();
  await isWAIEnabledDao.refreshDataFromCloud('test');
  expect(entryOf()?.loading).toBe(true);

  await vi.waitFor(() => expect(entryOf()?.loading).toBe(false));
  expect(cardIds()).not.toEqual(before);
  expect(pageRequests().map(({ url }) => new URL(url).searchParams.get('version'))).toEqual(
    wasOffered ? ['5', '3'] : ['3', '5'],
  );
});

test('a page says what is saved, unless the person has changed it since the page was asked for', () => {
  const [card] = simulatedProgramCatalog.contents;
  if (!card) throw new Error('The catalog is empty.');
  const { contentId } = card;
  const say = (associationId: string | undefined, askedAt: number) =>
    resetBookmarksFromCards([{ contentId, associationId }], askedAt);
  const held = () => getLabDomain().bookmarks;
  const now = Math.floor(Date.now() / 1000);

  const empty = held();
  say(undefined, now);
  expect(held()).toBe(empty);

  say('one', now);
  const saved = held();
  expect(saved[contentId]?.associationId).toBe('one');
  say('one', now + 5);
  expect(held()).toBe(saved);

  noteBookmark(contentId, '');
  say('one', now - 5);
  expect(held()[contentId]?.associationId).toBe('');
  say('two', now + 60);
  expect(held()[contentId]?.associationId).toBe('two');
});
