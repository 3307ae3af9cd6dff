import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { View } from 'react-native';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import {
  expectingActivities,
  initialUISyncState,
  onChangeForSyncStateObservable,
} from '#connectivity/sync-state';
import type { DomainManifest } from '#core/manifest';
import { back, navigateByName } from '#core/navigation';
import { useIsOutOfSight } from '#home/cards';
import { SlotLayoutLevel, type LoadedCard } from '#home/contract';
import { defaultRemoteConfig, HomePageManager, remoteConfigManager } from '#home/feed';
import { initRivuzeNetwork, ONE_MINUTE_MS, sleep } from '#platform/utilities';
import { createSimulatedDomains, SLOW_DOMAIN_MS, type DomainTrouble } from '#simulator/domains';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { HomePage } from './HomePage';

/**
 * Lets time pass in small steps: a timer that one draw starts has to run out before the next, and
 * code that loads takes no time.
 */
async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 100) {
    await act(() => vi.advanceTimersByTimeAsync(100));
    await act(() => vi.dynamicImportSettled());
  }
}

const noPages = { pages: {}, debugPages: {} };

async function show(manifests: readonly DomainManifest[]) {
  const manager = HomePageManager();
  manager.setManifests(manifests);
  const pages = { Feed: { screen: () => <HomePage manager={manager} /> } };
  await renderPages(pages, 'Feed', undefined, { otherPages: ['Other'] });
  return manager;
}

/** Shows a feed of Walking, Pulse and Naps, with two cards each. */
async function showDomains(troubles: Record<string, DomainTrouble> = {}, waitMs = 400) {
  const domains = createSimulatedDomains({ count: 3, cardsEach: 2 });
  for (const [name, trouble] of Object.entries(troubles)) domains.setTrouble(name, trouble);
  const manager = await show(domains.manifests);
  await pass(waitMs);
  return { domains, manager };
}

/**
 * Lists the cards from the top: "walking1 pulse1 …". The list places its rows by style, in any
 * order.
 */
function shown(): string {
  const topOf = (card: HTMLElement) =>
    Number.parseFloat(card.closest<HTMLElement>('[style*="position: absolute"]')?.style.top ?? '');
  return screen
    .queryAllByTestId(/^pct:/)
    .sort((first, second) => topOf(first) - topOf(second))
    .map(({ dataset }) => dataset.testid?.replaceAll(/pct:|card|\//g, ''))
    .join(' ');
}

const ALL = 'walking1 pulse1 naps1 walking2 pulse2 naps2';
const countSkeletons = () => screen.queryAllByTestId(/^feed-loading-skeleton-card/).length;
const queryPill = () => screen.queryByRole('button', { name: 'Updates' });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

function beginSync() {
  const activity = [expectingActivities.DeviceSync] as const;
  act(() => onChangeForSyncStateObservable({ isSyncing: { type: 'Syncing', activity } }));
}

async function sync() {
  beginSync();
  act(() => onChangeForSyncStateObservable(initialUISyncState));
  await pass(400);
}

async function publish(changes: object) {
  const document = { ...defaultRemoteConfig, ...changes };
  simulatedPhone.remoteConfiguration.setDocument('RivuzeHomePage-1.0', document);
  await act(remoteConfigManager.fetchRemoteConfig);
  await pass(200);
}

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ onboarded: true });
  await remoteConfigManager.fetchRemoteConfig();
});

/** Names the cards as `shown` does. */
const withoutWalking = 'pulse1 naps1 pulse2 naps2';

describe('the first start of a day', () => {
  test('shows three skeletons, then the cards by their rank', async () => {
    await showDomains({ Walking: 'slow' }, 900);
    expect([countSkeletons(), shown()]).toEqual([3, '']);

    await pass(300);
    expect([countSkeletons(), shown()]).toEqual([0, withoutWalking]);
  });

  test('has what loads late below what was seen, and no update to offer', async () => {
    const { manifests } = createSimulatedDomains({ count: 3, cardsEach: 2 });
    const slotLayoutMetadata = { level: SlotLayoutLevel.Medium, priority: 1 };
    const component = () => <View testID="pct:late" />;
    const late = {
      name: 'Late',
      async *registerPresentableData() {
        yield [{ key: 'late', slotType: 'feed', component, slotLayoutMetadata }];
      },
      async *loadPresentableData() {
        await sleep(3000);
        yield [{ key: 'late', data: {} }];
      },
    };
    await show([...manifests, { ...noPages, name: 'Late', homePageUpdateListener: late }]);
    await pass(2000);
    expect(shown()).toBe(ALL);
    await pass(2000);
    expect([queryPill(), shown()]).toEqual([null, `${ALL} late`]);
  });

  test.each<[string, LoadedCard[] | undefined, number, string]>([
    ['nothing yet, up to a limit', undefined, defaultRemoteConfig.aboveTheFoldTimeoutMs, ''],
    ['an empty list, no longer than for others', [], 1200, withoutWalking],
  ])('waits for a critical card that has yielded %s', async (_, batch, ms, before) => {
    const domains = createSimulatedDomains({ count: 3, cardsEach: 2 });
    domains.setTrouble('Walking', 'slow');
    const card = {
      key: 'goal',
      slotType: 'feed',
      component: () => null,
      loadsAtOnce: true as const,
      slotLayoutMetadata: { level: SlotLayoutLevel.Critical },
    };
    const goal = {
      name: 'Goal',
      async *registerPresentableData() {
        yield [card];
      },
      async *loadPresentableData() {
        yield batch;
        await new Promise(() => {});
      },
    };
    await show([...domains.manifests, { ...noPages, name: 'Goal', homePageUpdateListener: goal }]);

    await pass(1200);
    expect(shown()).toBe(before);
    await pass(ms);
    expect(shown()).not.toBe('');
  });
});

describe('another start on the same day', () => {
  async function restart(trouble: DomainTrouble) {
    await showDomains();
    cleanup();
    await showDomains({ Walking: trouble }, 1000);
  }
  const countPlaces = () => screen.queryAllByTestId('feed-place-skeleton').length;

  test('keeps the order, with a skeleton for each card that still loads', async () => {
    await restart('slow');
    expect([countPlaces(), shown()]).toEqual([2, withoutWalking]);

    await pass(SLOW_DOMAIN_MS);
    expect([countPlaces(), shown()]).toEqual([0, ALL]);
  });

  test.each<[DomainTrouble, string]>([
    ['hangs', ALL],
    ['refuses to register', ALL],
    ['has nothing', withoutWalking],
  ])('a domain that %s: the next start has %s', async (trouble, order) => {
    await restart(trouble);
    await pass(defaultRemoteConfig.belowTheFoldTimeoutMs);
    expect([countPlaces(), shown()]).toEqual([0, withoutWalking]);

    cleanup();
    await showDomains({ Walking: 'slow' }, 1000);
    await pass(SLOW_DOMAIN_MS);
    // Without its old places, every new card ranks above what was seen, and waits.
    expect(shown()).toBe(order);
  });
});

describe('a start', () => {
  test('deals the cards when nothing can be read or stored', async () => {
    simulatedPhone.storage.setFailing(true);
    await showDomains();

    expect(shown()).toBe(ALL);
  });

  test('without cards tells "nothing today" from "offline"', async () => {
    initRivuzeNetwork();
    await show([]);
    await pass(200);
    screen.getByText('Nothing new today');
    expect(screen.queryByText('Your daily health')).toBeNull();

    simulatedPhone.network.goOffline();
    await pass(100);
    screen.getByText("You're offline");
    act(() => simulatedPhone.network.goOnline());
  });
});

test.each<[DomainTrouble, string]>([
  ['cannot be loaded', 'pulse1 naps1 pulse2 naps2'],
  ['refuses to register', 'pulse1 naps1 pulse2 naps2'],
  ['hangs', 'pulse1 naps1 pulse2 naps2'],
  ['fails halfway', ALL],
  ['sends circular data', ALL],
  ['sends a broken card', 'pulse1 naps1 walking2 pulse2 naps2'],
])('a domain that %s holds up nobody', async (trouble, cards) => {
  await showDomains({ Walking: trouble }, 1500);

  expect(shown()).toBe(cards);
  expect([countSkeletons(), queryPill()]).toEqual([0, null]);
});

describe('a refresh', () => {
  test.each<[DomainTrouble, string]>([
    ['refuses to load', ALL],
    ['has nothing', withoutWalking],
  ])('of a domain that %s leaves %s', async (trouble, cards) => {
    const { domains } = await showDomains();
    domains.setTrouble('Walking', trouble);
    await sync();

    expect(shown()).toBe(cards);
  });

  test('follows a sync, and draws again only the card that has changed', async () => {
    const draws: string[] = [];
    let loads = 0;
    function component({ cardKey }: { cardKey: string }) {
      draws.push(cardKey);
      return null;
    }
    const counter: DomainManifest = {
      ...noPages,
      name: 'Counter',
      homePageUpdateListener: {
        name: 'Counter',
        async *registerPresentableData() {
          yield ['changing', 'steady'].map((key) => ({ key, slotType: 'feed', component }));
        },
        async *loadPresentableData(_request, { key }) {
          await new Promise((done) => setTimeout(done, 200));
          yield [{ key, data: { figure: key === 'changing' ? loads++ : 0 } }];
        },
      },
    };
    await show([counter]);
    await pass(400);
    expect(draws.splice(0).sort()).toEqual(['changing', 'steady']);

    await sync();
    expect(draws).toEqual(['changing']);
  });

  test('follows the return of the network, if a card has failed', async () => {
    simulatedPhone.network.goOffline();
    const { domains } = await showDomains({ Naps: 'refuses to load' }, 1000);
    domains.setTrouble('Naps');
    expect(shown()).toBe('walking1 pulse1 walking2 pulse2');

    simulatedPhone.network.goOnline();
    await pass(600);
    press('Updates');
    await pass(600);
    expect(shown()).toContain('naps1');
  });

  test('after a pull waits for the sync, and deals anew with the waiting cards', async () => {
    const { domains } = await showDomains({ Walking: 'refuses to register' });
    domains.setTrouble('Walking');
    await sync();
    expect(queryPill()).not.toBeNull();

    press('Refresh');
    beginSync();
    await pass(3000);
    screen.getByRole('button', { name: 'Refresh', busy: true });

    await sync();
    expect([shown(), queryPill()]).toEqual([ALL, null]);
    screen.getByRole('button', { name: 'Refresh', busy: false });
  });

  test('after a pull does without a sync that never begins, and a domain that hangs', async () => {
    const { domains } = await showDomains();
    domains.setTrouble('Naps', 'hangs');

    press('Refresh');
    await pass(1400);
    screen.getByText('6,421 steps today');

    await pass(defaultRemoteConfig.aboveTheFoldTimeoutMs);
    screen.getByRole('button', { name: 'Refresh', busy: false });
  });
});

describe('a return on another day', () => {
  async function returnNextDay(scrollTop = 0, trouble?: DomainTrouble) {
    const { domains } = await showDomains();
    domains.setTrouble('Walking', trouble);
    // Walking had no card yesterday. Today it comes first.
    domains.addCard('Walking');
    simulatedPhone.appState.set('background');
    simulatedPhone.clock.set('2025-06-14T08:00');
    act(() => simulatedPhone.appState.set('active'));
    if (scrollTop > 0) scrollTo(scrollTop);
    await pass(600);
    return domains;
  }

  function scrollTo(top: number) {
    const view = screen.getByTestId('page-scroll-view');
    view.scrollTop = top;
    fireEvent.scroll(view);
  }

  test('deals anew, without waiting for a sync', async () => {
    const domains = await returnNextDay();

    expect(domains.loads().at(-1)?.request.requestStartDateTime.toISODate()).toBe('2025-06-14');
    expect([shown().includes('walking1news1'), queryPill()]).toEqual([true, null]);
  });

  test('deals anew at midnight, too, while the person looks at it', async () => {
    simulatedPhone.clock.set('2025-06-13T23:59:50');
    const { domains } = await showDomains();
    domains.addCard('Walking');
    expect(shown()).toBe(ALL);

    await pass(11_000);
    expect([shown().includes('walking1news1'), queryPill()]).toEqual([true, null]);
  });

  test('shows no card of the day before that fails, and asks for it alone soon', async () => {
    const domains = await returnNextDay(0, 'refuses to load');
    expect(shown()).toBe(withoutWalking);

    domains.setTrouble('Walking');
    const before = domains.loads().length;
    await act(() => vi.advanceTimersByTimeAsync(2 * ONE_MINUTE_MS));
    const asked = domains.loads().slice(before);
    expect(new Set(asked.map(({ domain }) => domain))).toEqual(new Set(['Walking']));
    press('Updates');
    await pass(600);
    expect(shown()).toContain('walking1');
  });

  test('holds the new deal behind the pill, if the person has scrolled since', async () => {
    await returnNextDay(300);
    expect(shown()).toBe(ALL);

    press('Updates');
    await pass(600);
    expect([shown().includes('walking1news1'), queryPill()]).toEqual([true, null]);
  });
});

describe('the pill', () => {
  test('offers no card that draws nothing, and the card that it offers has not been seen', async () => {
    const heard: string[] = [];
    function Late({ cardKey, isBlank }: { cardKey: string; isBlank: boolean }) {
      const isOutOfSight = useIsOutOfSight();
      useEffect(() => void heard.push(`${cardKey} ${isOutOfSight}`), [cardKey, isOutOfSight]);
      return isBlank ? null : <p>{cardKey}</p>;
    }
    vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockImplementation(function (
      this: HTMLElement,
    ) {
      return this.textContent ? 48 : 0;
    });
    const coming: LoadedCard[] = [];
    const late: DomainManifest = {
      ...noPages,
      name: 'Late',
      homePageUpdateListener: {
        name: 'Late',
        async *registerPresentableData() {
          const slotLayoutMetadata = { level: SlotLayoutLevel.High, priority: -1 };
          yield [{ key: 'late', slotType: 'feed', component: Late, slotLayoutMetadata }];
        },
        async *loadPresentableData() {
          yield [...coming];
        },
      },
    };
    const domains = createSimulatedDomains({ count: 1, cardsEach: 2 });
    await show([...domains.manifests, late]);
    await pass(400);

    coming.push({ key: 'blank', data: { isBlank: true } });
    await sync();
    await pass(1000);
    expect(queryPill()).toBeNull();

    coming.push({ key: 'whole', data: { isBlank: false } });
    await sync();
    await pass(1000);
    expect(queryPill()).not.toBeNull();
    expect(heard.every((line) => line.endsWith('true'))).toBe(true);

    press('Updates');
    await pass(600);
    expect(heard).toContain('whole false');
  });

  test('holds a card that a sync has brought, and a press puts it at the top', async () => {
    const { domains } = await showDomains();
    domains.addCard('Naps');
    await sync();
    expect(shown()).toBe(ALL);

    press('Updates');
    await pass(600);
    expect([shown(), queryPill()]).toEqual([`naps1news1 ${ALL}`, null]);
  });

  test('offers the reload that a domain asks for, whose press brings the waiting cards too', async () => {
    const { domains, manager } = await showDomains();
    domains.addCard('Naps');
    manager.requestDataReload({ domain: 'Naps' });
    await pass(200);
    expect(shown()).toBe(ALL);

    press('Updates');
    await sync();
    await pass(200);
    expect(shown()).toContain('naps1news1');
    expect(queryPill()).toBeNull();
    const counts = simulatedPhone.metrics.values('FeedUpdatesAvailablePillPressed', 'Count');
    expect(counts).toEqual([1]);
  });
});

test('a card that is blocked goes at once, and other slots count from the next deal', async () => {
  await showDomains();
  await publish({ blockedCardKeys: ['pct://pulse/card1'], dynamicSetSlots: [] });
  expect(shown()).toBe('walking1 naps1 walking2 pulse2 naps2');

  press('Refresh');
  await sync();
  screen.getByTestId('empty-feed');
});

test("a manifest's own tile shows, and one that throws takes nothing with it", async () => {
  function Broken(): never {
    throw new Error('No tile today.');
  }
  await show([
    { ...noPages, name: 'Broken', homePageTile: { view: Broken } },
    { ...noPages, name: 'Whole', homePageTile: { view: () => <p>A tile</p> } },
  ]);
  await pass(200);

  screen.getByText('A tile');
});

test('a visit is told when the person leaves the feed or the application, and only then', async () => {
  await showDomains();
  const leaveAndReturn = async () => {
    simulatedPhone.appState.set('background');
    await pass(1000);
    simulatedPhone.appState.set('active');
    await pass(200);
  };

  await leaveAndReturn();
  act(() => navigateByName('Other'));
  await leaveAndReturn();
  act(() => back());
  await leaveAndReturn();

  const visits = simulatedPhone.analytics.events('home_page_visit_duration');
  expect(visits.map(({ metrics }) => metrics.first_visit)).toEqual([1, 1, 0]);
  expect(visits[1]?.metrics).toMatchObject({ loading: 0, loading_state: 3, has_data: 1 });
  expect(visits[1]?.metrics.duration).toBeLessThan(1000);
});

test('a pull brings a device that was added on another phone', async () => {
  initializeDeviceInformationHandler(deviceInformationHandler);
  await showDomains();
  simulatedPhone.devices.add();
  expect(screen.queryByRole('button', { name: /^My devices/ })).toBeNull();

  press('Refresh');
  await pass(400);
  screen.getByRole('button', { name: /^My devices/ });
});
