import { DateTime } from 'luxon';
import * as v from 'valibot';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import type { DomainManifest } from '#core/manifest';
import type { LoadedCard } from '#home/contract';
import { ONE_HOUR_MS, sleep } from '#platform/utilities';
import { createSimulatedDomains, SLOW_DOMAIN_MS, TOO_MANY_CARDS } from '#simulator/domains';
import { simulatedPhone } from '#simulator/phone';

import { cardOf, countCards, domainOf, publishConfig } from '../feed.fixtures';
import { DomainHubManager, HomePageManager, remoteConfigManager } from '../index';

const { metrics, log } = simulatedPhone;
const pass = vi.advanceTimersByTimeAsync;

const WALKING = 'pct://walking/card1';
const LOAD_LIMIT_MS = 12_000;

function managerOf(manifests: readonly DomainManifest[], create = HomePageManager) {
  const manager = create();
  manager.setManifests(manifests);
  return manager;
}

async function collectSmallFeed() {
  const domains = createSimulatedDomains({ count: 2, cardsEach: 1 });
  const manager = managerOf(domains.manifests);
  await manager.initialize();
  return { domains, manager };
}

async function configure(changes: object) {
  publishConfig(changes);
  await remoteConfigManager.fetchRemoteConfig();
}

beforeEach(async () => {
  await configure({});
  vi.useFakeTimers();
});

describe('the first collection', () => {
  test('asks nobody before it starts, brings 1,000 cards, and leaves no timer', async () => {
    const domains = createSimulatedDomains();
    const manager = managerOf(domains.manifests);
    await manager.refresh('device-sync');
    manager.requestDataReload({ domain: 'Walking' });
    await pass(0);
    expect(domains.withCodeLoaded()).toEqual([]);
    expect(manager.getSnapshot()).toMatchObject({ phase: 'idle', isRefreshing: false });

    await Promise.all([manager.initialize(), manager.initialize()]);
    await pass(0);

    expect(domains.loads()).toHaveLength(1000);
    expect(countCards(manager.getLoadedSlots())).toBe(1000);
    expect([...(manager.getRegisteredSlots().get('feed')?.keys() ?? [])]).toEqual(domains.names);
    expect(manager.getSnapshot()).toMatchObject({ phase: 'collected', loadingKeys: new Set() });
    await pass(LOAD_LIMIT_MS);
    expect(vi.getTimerCount()).toBe(0);
  });

  test.each([
    ["after home's first figures", false, 200],
    ['never, once its cards are forgotten', true, 0],
  ])('a feed counts its cards %s', async (_, isCleared, expected) => {
    const manager = managerOf(createSimulatedDomains({ count: 4 }).manifests);
    const countLoaded = () => metrics.values('CardDataLoaded', 'Count').length;
    await manager.initialize();
    expect(countLoaded()).toBe(0);

    if (isCleared) manager.clear();
    await pass(LOAD_LIMIT_MS);
    expect(countLoaded()).toBe(expected);
  });

  test('tells of its start, of each 100 ms with changes, and of its end', async () => {
    async function* loadPresentableData() {
      for (let n = 0; n < 25; n += 1) {
        await sleep(9);
        yield [{ key: `card${n}`, data: {} }];
      }
    }
    const manager = managerOf([domainOf('Busy', { loadPresentableData })]);
    const told: number[] = [];
    manager.registerForUpdates(() => {
      throw new Error('A screen is broken.');
    });
    manager.registerForUpdates((_, loaded) => told.push(countCards(loaded)));

    void manager.initialize();
    await pass(1000);

    expect(told).toEqual([0, 11, 23, 25]);
  });

  test('a later card takes the place of one with its key, also when it is returned', async () => {
    async function* loadPresentableData() {
      yield ['a', 'b'].map((key) => ({ key, data: { from: 'cache' } }));
      yield undefined;
      return [{ key: 'a', data: { from: 'cloud' } }];
    }
    const manager = managerOf([domainOf('Sleep', { loadPresentableData })]);

    await manager.initialize();

    expect(manager.getLoadedSlots().get('Sleep')).toEqual([
      { key: 'a', data: { from: 'cloud' } },
      { key: 'b', data: { from: 'cache' } },
    ]);
  });

  test('the hub asks for a week, and waits for nothing', async () => {
    const domains = createSimulatedDomains({ count: 1 });
    await configure({ belowTheFoldTimeoutMs: 7000 });

    await managerOf(domains.manifests, DomainHubManager).initialize();

    const request = domains.loads()[0]?.request;
    expect(request).toMatchObject({
      origin: 'initialize',
      cacheTimeoutMs: 0,
      aboveTheFoldTimeoutMs: 0,
      belowTheFoldTimeoutMs: 7000,
    });
    expect(request?.requestStartDateTime.toISO()).toBe('2025-06-06T00:00:00.000+02:00');
  });
});

test('other cards wait until the feed has figures, and show meanwhile what they had last', async () => {
  simulatedPhone.reset({ signedIn: true });
  let basis = 'vegan';
  const load = vi.fn<() => number>().mockReturnValueOnce(1).mockReturnValue(2);
  const meals = domainOf('Meals', {
    async *registerPresentableData() {
      const form = { data: v.object({ meals: v.number() }), getBasis: async () => basis };
      yield [{ ...cardOf('Meals'), loadsAtOnce: undefined, remembered: async () => form }];
    },
    async *loadPresentableData() {
      yield [{ key: 'meals', data: { meals: load() } }];
    },
  });
  async function start() {
    const manager = managerOf([meals]);
    await manager.initialize();
    const { phase, shownSlots, missingStates } = manager.getSnapshot();
    expect([phase, missingStates.get('Meals')]).toEqual(['collected', 'loading']);
    return { manager, first: shownSlots.get('Meals')?.map(({ data }) => data) };
  }

  const { manager, first } = await start();
  expect([first, load.mock.calls]).toEqual([[], []]);
  await pass(5000);
  expect(manager.getLoadedSlots().get('Meals')).toMatchObject([{ data: { meals: 1 } }]);
  await vi.dynamicImportSettled();

  expect((await start()).first).toEqual([{ meals: 1 }]);
  basis = 'with nuts';
  expect((await start()).first).toEqual([]);
  expect(load).toHaveBeenCalledOnce();
});

describe('a failing domain', () => {
  test.each([
    ['cannot be loaded', 0, 'HomePageRegisterCard', 'Error'],
    ['refuses to register', 0, 'HomePageRegisterCard', 'Error'],
    ['hangs', 0, 'HomePageRegisterCard', 'TimeoutWithoutData'],
    ['fails halfway', 2, 'HomePageCardLoad', 'Error'],
    ['slow', 2, 'HomePageCardLoad', 'FullyLoadedWithData'],
    ['sends circular data', 2, 'HomePageCardLoad', 'FullyLoadedWithData'],
    ['sends too much', TOO_MANY_CARDS + 1, 'HomePageCardLoad', 'FullyLoadedWithData'],
  ] as const)('%s: the other nineteen show at once', async (trouble, own, method, status) => {
    const domains = createSimulatedDomains({ cardsEach: 2 });
    domains.setTrouble('Walking', trouble);
    const manager = managerOf(domains.manifests);

    void manager.initialize();
    await pass(0);
    const others = [...manager.getLoadedSlots()].filter(([key]) => !key.includes('walking'));
    expect(countCards(new Map(others))).toBe(38);

    await pass(LOAD_LIMIT_MS);
    expect(manager.getSnapshot().phase).toBe('collected');
    expect(countCards(manager.getLoadedSlots())).toBe(38 + own);
    expect(metrics.list(method).map(({ metric }) => metric)).toContainEqual(
      expect.stringContaining(`${status}.domain:Walking`),
    );
  });

  test('one that failed to register is asked again by the next refresh, and no other', async () => {
    const domains = createSimulatedDomains({ count: 2, cardsEach: 1 });
    const registerNothing = vi.fn(async function* () {
      yield undefined;
    });
    const off = domainOf('Off', { registerPresentableData: registerNothing });
    const manager = managerOf([...domains.manifests, off]);
    domains.setTrouble('Walking', 'cannot be loaded');
    await manager.initialize();

    domains.setTrouble('Walking');
    await manager.refresh('device-sync');

    expect(countCards(manager.getLoadedSlots())).toBe(2);
    expect(manager.getRegisteredSlots().get('feed')?.get('Pulse')).toHaveLength(1);
    expect(registerNothing).toHaveBeenCalledOnce();
  });

  test.each([
    ['active', 'TimeoutWithData', ONE_HOUR_MS],
    ['background', 'TimeoutBackground', 2 * ONE_HOUR_MS],
  ] as const)(
    'a load that outlasts its time while %s is "%s", and still brings its card',
    async (state, status, startsAt) => {
      const cleanUp = vi.fn();
      async function* loadPresentableData() {
        try {
          yield [{ key: 'early', data: {} }];
          await sleep(LOAD_LIMIT_MS + 1000);
          yield [{ key: 'late', data: {} }];
        } finally {
          cleanUp();
        }
      }
      const manager = managerOf([domainOf('Late', { loadPresentableData })]);
      // Each test's timers begin at zero: this late, no other load spans a change of the state.
      await pass(startsAt);
      void manager.initialize();
      simulatedPhone.appState.set(state);

      await pass(LOAD_LIMIT_MS);
      simulatedPhone.appState.set('active');
      await pass(0);
      expect(manager.getSnapshot().phase).toBe('collected');
      expect(manager.getSnapshot().missingStates.get('Late')).toBe('failed');
      expect(manager.getLoadedSlots().get('Late')).toEqual([{ key: 'early', data: {} }]);

      await pass(LOAD_LIMIT_MS);
      expect(metrics.values('HomePageCardLoad', status)).toEqual([1]);
      expect(manager.getSnapshot().missingStates.get('Late')).toBe('nothing');
      expect(manager.getLoadedSlots().get('Late')).toEqual(
        ['early', 'late'].map((key) => ({ key, data: {} })),
      );
      expect(cleanUp).toHaveBeenCalledOnce();
    },
  );
});

describe('a refresh', () => {
  test('empties a card, which goes on showing until its batch has come', async () => {
    const { domains, manager } = await collectSmallFeed();
    const before = manager.getSnapshot();
    const range = { start: DateTime.now().minus({ hours: 1 }), end: DateTime.now() };
    domains.setTrouble('Walking', 'slow');

    void manager.refresh('device-sync', range);
    await pass(0);
    const during = manager.getSnapshot();
    expect(during).toMatchObject({ isRefreshing: true, loadingKeys: new Set([WALKING]) });
    expect(during.loadedSlots.get(WALKING)).toEqual([]);
    expect(during.shownSlots.get(WALKING)).toBe(before.loadedSlots.get(WALKING));

    await pass(SLOW_DOMAIN_MS);
    expect(manager.getSnapshot().shownSlots.get(WALKING)).toMatchObject([
      { data: { figure: 6421 } },
    ]);
    expect(before.shownSlots.get(WALKING)).toMatchObject([{ data: { figure: 6420 } }]);
    expect(domains.loads().at(-1)?.request.requestStartDateTime).toBe(range.start);
  });

  const card = (key: string, figure: number) => ({ key, data: { figure } });

  test.each<[string, LoadedCard[][], 'ends' | 'fails' | 'hangs', LoadedCard[]]>([
    ['ends with nothing', [], 'ends', []],
    ['ends with an empty list', [[]], 'ends', []],
    ['ends with other cards', [[card('b', 2)]], 'ends', [card('b', 2)]],
    ['fails', [], 'fails', [card('a', 1), card('b', 1)]],
    ['fails halfway', [[card('b', 2)]], 'fails', [card('a', 1), card('b', 2)]],
    ['runs out of time', [[]], 'hangs', [card('a', 1), card('b', 1)]],
  ])('whose load %s leaves the right cards', async (_, batches, end, expected) => {
    let isFirst = true;
    async function* loadPresentableData() {
      if (isFirst) return [card('a', 1), card('b', 1)];
      yield* batches;
      if (end === 'fails') throw new Error('No answer');
      if (end === 'hangs') await new Promise(() => {});
      return undefined;
    }
    const manager = managerOf([domainOf('Sleep', { loadPresentableData })]);
    await manager.initialize();
    isFirst = false;

    void manager.refresh('device-sync');
    await pass(LOAD_LIMIT_MS);

    const { shownSlots, missingStates } = manager.getSnapshot();
    expect(shownSlots.get('Sleep')).toEqual(expected);
    expect(missingStates.get('Sleep')).toBe(end === 'ends' ? 'nothing' : 'failed');
    expect(manager.getSnapshot()).toMatchObject({ isRefreshing: false, loadingKeys: new Set() });
  });

  test.each([
    ['goes', undefined, []],
    ['stays, if home remembers it', async () => ({ data: v.object({}) }), [card('a', 1)]],
  ])('that fails on another day: a card %s', async (_, remembered, expected) => {
    const load = vi.fn<() => LoadedCard[]>().mockReturnValueOnce([card('a', 1)]);
    const meals = domainOf('Meals', {
      async *registerPresentableData() {
        yield [{ ...cardOf('Meals'), remembered }];
      },
      async *loadPresentableData() {
        yield load();
        throw new Error('No answer');
      },
    });
    const manager = managerOf([meals]);
    await manager.initialize();

    simulatedPhone.clock.set('2025-06-14T08:00');
    await manager.refresh('device-sync');
    expect(manager.getSnapshot().shownSlots.get('Meals')).toEqual(expected);
  });

  test('is dropped while another runs, unless it is forced and overtakes it', async () => {
    const { domains, manager } = await collectSmallFeed();
    domains.setTrouble('Walking', 'slow');
    void manager.refresh('device-sync');
    await pass(1000);
    metrics.clear();

    await manager.refresh('device-sync');
    expect(metrics.list()).toEqual([]);

    void manager.refresh('device-sync', undefined, true);
    await pass(SLOW_DOMAIN_MS - 1000);
    expect(metrics.values('FeedRefreshCanceled', 'Count')).toEqual([1]);
    expect(manager.getLoadedSlots().get(WALKING)).toEqual([]);
    expect(manager.getSnapshot()).toMatchObject({
      isRefreshing: true,
      loadingKeys: new Set([WALKING]),
    });

    await pass(1000);
    expect(manager.getSnapshot().isRefreshing).toBe(false);
    expect(manager.getLoadedSlots().get(WALKING)).toMatchObject([{ data: { figure: 6422 } }]);
  });

  test('keeps a card of which a late load still knows nothing', async () => {
    let isSlow = false;
    async function* loadPresentableData() {
      if (isSlow) await sleep(LOAD_LIMIT_MS + 1000);
      yield isSlow ? undefined : [card('a', 1)];
      if (isSlow) throw new Error('Nobody can tell.');
    }
    const manager = managerOf([domainOf('Sleep', { loadPresentableData })]);
    await manager.initialize();

    isSlow = true;
    void manager.refresh('device-sync');
    await pass(LOAD_LIMIT_MS + 1000);
    expect(manager.getSnapshot().shownSlots.get('Sleep')).toEqual([card('a', 1)]);
    expect(manager.getSnapshot().missingStates.get('Sleep')).toBe('failed');
  });

  test('drops what an earlier load brings late', async () => {
    let loads = 0;
    async function* loadPresentableData() {
      loads += 1;
      const figure = loads;
      await sleep(LOAD_LIMIT_MS + 1000);
      yield [card('a', figure)];
    }
    const manager = managerOf([domainOf('Sleep', { loadPresentableData })]);
    await Promise.all([manager.initialize(), pass(LOAD_LIMIT_MS)]);

    void manager.refresh('device-sync');
    await pass(LOAD_LIMIT_MS);
    expect(manager.getLoadedSlots().get('Sleep')).toEqual([]);
    await pass(1000);
    expect(manager.getLoadedSlots().get('Sleep')).toEqual([card('a', 2)]);
  });

  test('that fails at its start does not stop the later ones', async () => {
    const { domains, manager } = await collectSmallFeed();
    const broken = Object.defineProperty(domainOf('Broken', {}), 'homePageUpdateListener', {
      get() {
        throw new Error('No listener');
      },
    });
    manager.setManifests([broken]);
    await manager.refresh('device-sync');
    expect(metrics.values('HomePageRefreshError', 'Error')).toEqual([1]);

    manager.setManifests(domains.manifests);
    await manager.refresh('device-sync');
    expect(domains.loads()).toHaveLength(4);
  });

  test('that a new collection overtakes stores nothing, and does not stop the later ones', async () => {
    const { domains, manager } = await collectSmallFeed();
    domains.setTrouble('Walking', 'slow');
    void manager.refresh('device-sync');
    await pass(0);

    domains.setTrouble('Walking', 'refuses to register');
    await manager.collectAnew();
    await manager.refresh('device-sync');
    await pass(SLOW_DOMAIN_MS);

    expect([...manager.getLoadedSlots().keys()]).toEqual(['pct://pulse/card1']);
    expect(domains.loads().at(-1)?.request.origin).toBe('device-sync');
    expect(manager.getSnapshot()).toMatchObject({ collectionId: 2, isRefreshing: false });
  });
});

test.each([
  [undefined, 'gone'],
  ['refuses to register', 'failed'],
  ['hangs', 'loading'],
] as const)('with a domain that %s, an unregistered card is %s', async (trouble, state) => {
  const domains = createSimulatedDomains({ count: 2, cardsEach: 1 });
  domains.setTrouble('Walking', trouble);
  const manager = managerOf(domains.manifests);

  void manager.initialize();
  expect(manager.getSnapshot().unregisteredState).toBe('loading');
  await pass(100);

  expect(manager.getSnapshot().unregisteredState).toBe(state);
});

test('a load is silent until its first batch, even an empty one', async () => {
  async function* loadPresentableData() {
    await sleep(100);
    yield [];
    await sleep(100);
  }
  const manager = managerOf([domainOf('Goal', { loadPresentableData })]);
  void manager.initialize();

  await pass(50);
  expect(manager.getSnapshot().silentKeys).toEqual(new Set(['Goal']));
  await pass(100);
  expect(manager.getSnapshot()).toMatchObject({
    silentKeys: new Set(),
    loadingKeys: new Set(['Goal']),
  });
});

describe('a reload on request', () => {
  test.each([
    ['Pulse', ['Pulse']],
    ['discover', ['Walking', 'Pulse']],
  ])('by %s waits for the refresh, loads %j, then tells the pill', async (domain, reloaded) => {
    const { domains, manager } = await collectSmallFeed();
    const pill = vi.fn(() => domains.loads().slice(4));
    manager.registerForFeedReloadRequests(pill);
    domains.setTrouble('Walking', 'slow');
    void manager.refresh('device-sync');

    manager.requestDataReload({ domain });
    await pass(SLOW_DOMAIN_MS - 1);
    expect(domains.loads()).toHaveLength(4);

    await pass(SLOW_DOMAIN_MS + 1);
    const requestId = domains.loads()[3]?.request.requestId;
    expect(pill.mock.results.map(({ value }) => value)).toMatchObject([
      reloaded.map((name) => ({ domain: name, request: { requestId } })),
    ]);
  });

  test('of two, the later counts, though the earlier answers last', async () => {
    const delays = [0, 500, 100];
    async function* loadPresentableData() {
      const delay = delays.shift() ?? 0;
      if (delay > 0) await sleep(delay);
      yield [{ key: `after ${delay}`, data: {} }];
    }
    const manager = managerOf([domainOf('Tone', { loadPresentableData })]);
    await manager.initialize();

    manager.requestDataReload({ domain: 'Tone' });
    await pass(10);
    manager.requestDataReload({ domain: 'Tone' });
    await pass(1000);

    expect(manager.getLoadedSlots().get('Tone')).toEqual([{ key: 'after 100', data: {} }]);
  });
});

test('a card that is blocked while it shows goes, and is not loaded again', async () => {
  const { domains, manager } = await collectSmallFeed();
  const told = vi.fn();
  const stop = manager.registerForUpdates((_, loaded) => told([...loaded.keys()]));

  await configure({ blockedCardKeys: [WALKING] });
  await pass(100);
  stop();
  expect(told).toHaveBeenLastCalledWith(['pct://pulse/card1']);
  expect(manager.getSnapshot().shownSlots.has(WALKING)).toBe(false);

  await manager.refresh('device-sync');
  expect(domains.loads().map(({ domain }) => domain)).toEqual(['Walking', 'Pulse', 'Pulse']);
  expect(metrics.values('CardBlocked', 'Count')).toEqual([1]);
});

test("the server is asked for every domain's slots of the home page, whoever hangs", async () => {
  const wishing = (name: string, pageSlotMappings: Record<string, string[]>) =>
    domainOf(name, {
      requestForZpxWidgets: async () => ({ pageSlotMappings, requestContext: {} }),
    });
  const plan = { Homepage: ['FitnessPlanContent'], Plans: ['top'] };
  const manager = managerOf([
    domainOf('Silent', { requestForZpxWidgets: () => new Promise(() => {}) }),
    domainOf('Broken', { requestForZpxWidgets: () => Promise.reject(new Error('No wish')) }),
    wishing('HomePage', { Homepage: ['scheduled'] }),
    wishing('Plan', plan),
  ]);
  const told = vi.fn();
  manager.registerZpxRequestUpdateCallback((request) => told(request?.pageSlotMappings));

  await manager.initialize();
  await manager.refresh('device-sync');
  await pass(100);
  expect(told.mock.calls).toEqual([[{ Homepage: ['scheduled', 'FitnessPlanContent'] }]]);
  expect(log.messages({ level: 'error' })).toContainEqual(expect.stringContaining('No wish'));

  plan.Homepage = [];
  manager.requestDataReload({ domain: 'PFP' });
  await pass(100);
  expect(told).toHaveBeenLastCalledWith({ Homepage: ['scheduled'] });
});
