import { DateTime } from 'luxon';

import type { DomainManifest } from '#core/manifest';
import type { ListenerName, PlacementRequest } from '#home/contract';
import { createPersonMemory } from '#platform/authentication';
import type { TreatmentData } from '#platform/configuration';
import { describeError } from '#platform/utilities';

import { remoteConfigManager } from '../remote-config/RemoteConfigManager';
import { homePageLog as log } from '../telemetry/logs';
import { createCollection, type Collection, type CollectionHost } from './createCollection';
import { createNotices } from './createNotices';
import { IDLE_SNAPSHOT, type LoadedSlots, type RegisteredSlots } from './ManagerSnapshot';
import { reportForcedRefresh, reportRefresh } from './reportRefresh';
import {
  buildRequest,
  DEVICE_SYNC_ORIGIN,
  INITIALIZE_ORIGIN,
  RELOAD_ORIGIN,
  resolveTreatments,
  type DataPeriod,
} from './requests';

interface ManagerSettings {
  listenerName: ListenerName;
  initialStartDateTime: DateTime;
  /** Gives the treatments. It is called at every refresh. */
  refreshResolvedDataCallback?: () => TreatmentData;
}

export type PresentableDataManager = ReturnType<typeof PresentableDataManager>;

/**
 * Gathers the cards of one page from every domain. No operation rejects, and none needs its
 * receiver. Each `register…` returns the function that undoes it.
 */
export function PresentableDataManager(settings: ManagerSettings) {
  const { listenerName, initialStartDateTime, refreshResolvedDataCallback } = settings;
  const collection = createPersonMemory<Collection | undefined>(() => undefined);
  const treatments = createPersonMemory<TreatmentData | undefined>(() => undefined);
  const updates = createNotices();
  const reloadRequests = createNotices();
  const lastIds = { collection: 0, register: 0, load: 0 };
  let manifests: readonly DomainManifest[] = [];
  let period: DataPeriod = { start: initialStartDateTime, end: DateTime.now() };

  const host: CollectionHost = {
    listenerName,
    getListeners: () => manifests.flatMap((manifest) => manifest[listenerName] ?? []),
    openRound(kind, origin, id) {
      if (id === 'new') lastIds[kind] += 1;
      // A reload may have waited, and has to cover changes up to now.
      if (origin === RELOAD_ORIGIN) period = { ...period, end: DateTime.now() };

      const basis = { listenerName, period, treatments: treatments.get() };
      const request = buildRequest(basis, origin, lastIds[kind]);
      return { listenerName, request, getLastRequestId: () => lastIds[kind] };
    },
    notifySoon: updates.tellSoon,
    notifyNow: updates.tellNow,
  };

  const getSnapshot = () => collection.get()?.getSnapshot() ?? IDLE_SNAPSHOT;
  const getZpxRequests = () => collection.get()?.getZpxRequests();

  function startCollection(): Promise<void> {
    lastIds.collection += 1;
    const next = createCollection(
      lastIds.collection,
      host,
      (): boolean => collection.get() === next,
    );
    collection.set(next);
    return next.collect();
  }

  async function refresh(origin: string, range?: DataPeriod, force = false): Promise<void> {
    if (collection.get()?.isRefreshing()) {
      if (!force) return;
      reportForcedRefresh(listenerName, origin);
    }

    period = range ?? { start: period.start, end: DateTime.now() };
    treatments.set(resolveTreatments(refreshResolvedDataCallback) ?? treatments.get());

    await reportRefresh(listenerName, origin, async () => {
      if (origin === INITIALIZE_ORIGIN) await startCollection();
      if (origin === DEVICE_SYNC_ORIGIN) await collection.get()?.refresh();
    });
  }

  async function reload(domain: string, tellsPill: boolean): Promise<void> {
    const asked = collection.get();
    await asked?.reload(domain);
    // A collection that hasn't begun, or began meanwhile, gets the new data by itself.
    if (tellsPill && asked && asked === collection.get()) reloadRequests.tellNow();
  }

  /**
   * The manager listens only while somebody listens to it, so that a page's own one can be dropped.
   */
  function subscribe(callback: () => void): () => void {
    const removers = [
      updates.add(callback),
      collection.onEmptied(callback),
      remoteConfigManager.registerUpdateListener(() => updates.tellSoon()),
    ];
    return () => removers.forEach((remove) => remove());
  }

  return {
    /** Sets the domains that are asked from now on. */
    setManifests(list: readonly DomainManifest[]): void {
      manifests = list;
    },

    getManifests: () => manifests,

    /** Starts the first collection. While the manager isn't idle, it does nothing. */
    async initialize(): Promise<void> {
      if (!collection.get()) await refresh(INITIALIZE_ORIGIN);
    },

    /** Starts another collection from empty maps. An idle manager stays idle. */
    async collectAnew(): Promise<void> {
      if (collection.get()) await refresh(INITIALIZE_ORIGIN, undefined, true);
    },

    /**
     * Forgets all cards and makes the manager idle again, as after a change of person. For a
     * deletion of data.
     */
    clear: collection.clear,

    /**
     * Loads the cards again. "device-sync" loads every registered card, and another origin only
     * moves the period. While a refresh runs, another one is dropped, unless it is forced and
     * overtakes it.
     */
    refresh,

    /**
     * Loads the cards of the named listener, then tells the pill, if asked to. If there is no such
     * listener, the feed loads all cards, and the hub none.
     */
    requestDataReload({ domain }: { domain: string }, tellsPill = true): void {
      reload(domain, tellsPill).catch((error: unknown) => {
        log.error(`[PresentableDataManager] Reload for ${domain} failed: ${describeError(error)}`);
      });
    },
    registerForFeedReloadRequests: reloadRequests.add,

    /** Loads the cards whose last load has failed, and asks the domains that couldn't register any. */
    loadFailed(): void {
      collection
        .get()
        ?.loadFailed()
        .catch((error: unknown) => {
          log.error(`[PresentableDataManager] What failed stays so: ${describeError(error)}`);
        });
    },

    getSnapshot,
    getRegisteredSlots: () => getSnapshot().registeredSlots,
    getLoadedSlots: () => getSnapshot().loadedSlots,

    /**
     * Calls back with the registered and the loaded cards, when a load begins or ends, and every
     * 100 ms while cards change.
     */
    registerForUpdates(callback: (registered: RegisteredSlots, loaded: LoadedSlots) => void) {
      return subscribe(() => {
        const { registeredSlots, loadedSlots } = getSnapshot();
        callback(registeredSlots, loadedSlots);
      });
    },

    /**
     * Gives the domains' requests for the server's widgets. As long as they are equal, it's the
     * same object.
     */
    getZpxRequests,
    registerZpxRequestUpdateCallback(callback: (request: PlacementRequest | undefined) => void) {
      let told = getZpxRequests();
      return subscribe(() => {
        if (told === getZpxRequests()) return;
        told = getZpxRequests();
        callback(told);
      });
    },
  };
}
