import { afterFirstFigures } from '#core/lifecycle';
import type {
  ListenerName,
  MissingCardState,
  PresentableDataListener,
  RegisteredCard,
} from '#home/contract';

import { remoteConfigManager } from '../remote-config/RemoteConfigManager';
import { isWholeRun } from '../telemetry/cardMetrics';
import { homePageLog as log } from '../telemetry/logs';
import { homePageMetrics } from '../telemetry/recorders';
import { createCardStore } from './createCardStore';
import { createReportQueue } from './createReportQueue';
import { createWidgetWishes } from './createWidgetWishes';
import { loadCard, recallCard } from './loadCard';
import type { ManagerSnapshot } from './ManagerSnapshot';
import { registerDomain } from './registerDomain';
import { DEVICE_SYNC_ORIGIN, INITIALIZE_ORIGIN, RELOAD_ORIGIN } from './requests';
import { isOvertaken, type Round } from './Round';

/** What a collection needs of its manager. */
export interface CollectionHost {
  listenerName: ListenerName;
  getListeners: () => readonly PresentableDataListener[];
  /** Opens a round with the last request id of its kind, or with a new one. */
  openRound: (kind: 'register' | 'load', origin: string, id: 'new' | 'last') => OpenRound;
  /** Called when cards have changed. The screens hear of it soon. */
  notifySoon: () => void;
  /** Called when a flow has begun or ended. */
  notifyNow: () => void;
}

type OpenRound = Omit<Round, 'store' | 'report'>;

/** An id that no request has. */
const NO_REQUEST = -1;

const DEAL_TIMERS = ['AboveTheFoldCardDealtLatency', 'BelowTheFoldCardDealtLatency'];

/**
 * Collects the cards that the domains register, from empty maps on, and runs every load of them.
 */
export function createCollection(id: number, host: CollectionHost, isCurrent: () => boolean) {
  const isFeed = host.listenerName === 'homePageUpdateListener';
  const store = createCardStore(() => changed(host.notifySoon));
  const wishes = createWidgetWishes(() => changed(host.notifySoon));
  /**
   * Registered cards by domain. A domain that failed before it registered anything has no entry,
   * and is asked again.
   */
  const registered = new Map<PresentableDataListener, readonly RegisteredCard[]>();
  /**
   * Domains that haven't said yet which cards they have, or couldn't. Undefined before the start.
   */
  let unheard: Map<PresentableDataListener, 'loading' | 'failed'> | undefined;
  /** Cards of the feed that wait for its first figures. Undefined once all cards may load. */
  let waiting: Map<RegisteredCard, PresentableDataListener> | undefined = isFeed
    ? new Map()
    : undefined;
  let collecting: Promise<void> | undefined;
  let refreshing: Promise<void> | undefined;
  let held: { snapshot: ManagerSnapshot; blockedKeys: readonly string[] } | undefined;

  function changed(notify: () => void): void {
    held = undefined;
    if (isCurrent()) notify();
  }

  function openRound(...which: Parameters<CollectionHost['openRound']>): Round {
    const round = host.openRound(...which);
    const getLastRequestId = () => (isCurrent() ? round.getLastRequestId() : NO_REQUEST);
    return { ...round, store, report: createReportQueue(isCurrent), getLastRequestId };
  }

  /**
   * Waits for loads, as a domain's wishes for the server's widgets may depend on what its cards
   * have found.
   */
  async function untilLoaded(loads: readonly Promise<void>[]): Promise<void> {
    await Promise.all(loads);
    if (isFeed) wishes.gather(host.getListeners());
  }

  /**
   * Starts a card's first load, or has it wait. Meanwhile, the card shows what home remembers of
   * it.
   */
  async function loadOrWait(round: Round, listener: PresentableDataListener, card: RegisteredCard) {
    const mayLoad = !waiting || card.loadsAtOnce;
    if (!mayLoad) waiting?.set(card, listener);
    if (!mayLoad || card.remembered) await recallCard(round, card);
    if (mayLoad && !isOvertaken(round)) await loadCard(round, listener, card);
  }

  async function loadWaiting(): Promise<void> {
    await afterFirstFigures();
    const cards = [...(waiting ?? [])];
    waiting = undefined;
    if (!isCurrent()) return;

    const round = openRound('load', INITIALIZE_ORIGIN, 'last');
    await untilLoaded(cards.map(([card, owner]) => loadCard(round, owner, card)));
  }

  /** Registers a domain's cards and loads them at once, even if other domains are late. */
  async function registerAndLoad(listener: PresentableDataListener, loading: Round, round: Round) {
    const loads: Promise<void>[] = [];
    const status = await registerDomain(round, listener, (cards) => {
      registered.set(listener, [...(registered.get(listener) ?? []), ...cards]);
      loads.push(...cards.map((card) => loadOrWait(loading, listener, card)));
    });
    if (status === 'FullyLoadedWithoutData') registered.set(listener, []);
    if (isWholeRun(status)) unheard?.delete(listener);
    else unheard?.set(listener, 'failed');
    changed(host.notifySoon);
    await Promise.all(loads);
  }

  function load(
    listeners: readonly PresentableDataListener[],
    round: Round,
    isWanted = (_card: RegisteredCard) => true,
  ): Promise<void>[] {
    if (isFeed) wishes.gather(host.getListeners());
    return listeners.flatMap((listener) =>
      (registered.get(listener) ?? []).filter(isWanted).map((card) => {
        waiting?.delete(card);
        return loadCard(round, listener, card);
      }),
    );
  }

  /** Registers the cards of the domains that haven't told any yet. */
  function register(
    listeners: readonly PresentableDataListener[],
    loading: Round,
    round: Round,
  ): Promise<void>[] {
    return listeners
      .filter((listener) => !registered.has(listener))
      .map((listener) => registerAndLoad(listener, loading, round));
  }

  /** Asks every domain. Resolves with the round of the loads when all of them have ended. */
  async function askEveryDomain(origin: string): Promise<Round> {
    // Starting a timer again replaces its earlier start. The dealer stops them.
    if (isFeed) for (const timer of DEAL_TIMERS) homePageMetrics.startLatencyTimer(timer);

    const listeners = host.getListeners();
    const registering = openRound('register', origin, 'new');
    const loading = openRound('load', origin, 'new');
    unheard ??= new Map(listeners.map((listener) => [listener, 'loading']));

    await untilLoaded([...load(listeners, loading), ...register(listeners, loading, registering)]);
    return loading;
  }

  async function collect(): Promise<void> {
    // Starts a moment later, so that two causes at one moment ask the domains only once.
    collecting = Promise.resolve().then(async () => {
      if (isCurrent()) await askEveryDomain(INITIALIZE_ORIGIN);
    });
    if (isFeed) void loadWaiting();
    changed(host.notifyNow);
    try {
      await collecting;
    } finally {
      collecting = undefined;
      changed(host.notifyNow);
    }
  }

  async function loadAfterSync(): Promise<void> {
    await Promise.allSettled([collecting]);
    if (!isCurrent()) return;

    const round = await askEveryDomain(DEVICE_SYNC_ORIGIN);
    if (!isOvertaken(round)) return;
    log.info(
      `[PresentableDataManager] loadRequestId: ${round.request.requestId} is different from ` +
        `lastLoadRequestId: ${round.getLastRequestId()}. This refresh has been canceled\n` +
        `        (listenerName: ${host.listenerName}, origin: ${DEVICE_SYNC_ORIGIN}).`,
    );
    homePageMetrics.recordCounter(isFeed ? 'FeedRefreshCanceled' : 'HubRefreshCanceled', 'Count');
  }

  async function refresh(): Promise<void> {
    const flow = loadAfterSync();
    refreshing = flow;
    changed(host.notifyNow);
    try {
      await flow;
    } finally {
      // Only the newest flow may clear this, however it ends.
      if (refreshing === flow) refreshing = undefined;
      changed(host.notifyNow);
    }
  }

  /**
   * The state of cards that aren't registered. A domain that failed may have any card, so none is
   * gone before all have answered.
   */
  function getUnregisteredState(): MissingCardState {
    const answers = [...(unheard?.values() ?? ['loading'])];
    if (answers.includes('loading')) return 'loading';
    return answers.includes('failed') ? 'failed' : 'gone';
  }

  /**
   * Loads some cards with the last request ids: new ones would cancel the loads of the other cards.
   */
  async function loadSome(
    begin: (listeners: readonly PresentableDataListener[], loading: Round) => Promise<void>[],
  ): Promise<void> {
    while (collecting ?? refreshing) await Promise.allSettled([collecting, refreshing]);
    if (!isCurrent()) return;

    await untilLoaded(begin(host.getListeners(), openRound('load', RELOAD_ORIGIN, 'last')));
    changed(host.notifyNow);
  }

  const reload = (domain: string) =>
    loadSome((listeners, loading) => {
      const named = listeners.filter(({ name }) => name === domain);
      return load(named.length > 0 || !isFeed ? named : listeners, loading);
    });

  const loadFailed = () =>
    loadSome((listeners, loading) => [
      ...load(listeners, loading, ({ key }) => store.hasFailed(key)),
      ...register(listeners, loading, openRound('register', RELOAD_ORIGIN, 'last')),
    ]);

  function getSnapshot(): ManagerSnapshot {
    const blockedKeys = remoteConfigManager.getRemoteConfig().blockedCardKeys;
    if (held?.blockedKeys !== blockedKeys) {
      const snapshot: ManagerSnapshot = {
        ...store.read(blockedKeys),
        phase: collecting ? 'collecting' : 'collected',
        collectionId: id,
        isRefreshing: refreshing !== undefined,
        unregisteredState: getUnregisteredState(),
      };
      held = { snapshot, blockedKeys };
    }
    return held.snapshot;
  }

  return {
    collect,
    refresh,
    reload,
    loadFailed,
    getSnapshot,
    getZpxRequests: wishes.getRequest,
    isRefreshing: () => refreshing !== undefined,
  };
}

export type Collection = ReturnType<typeof createCollection>;
