import { describeError, monotonicNow, type Logger } from '#platform/utilities';

import type { DataListener, DataSiloEvent, DataSiloState } from './DataSilo';
import { DataSiloListenerRegistry } from './DataSiloListenerRegistry';

/**
 * Tracks a silo's listeners, and the data that they need. If one throws, that is logged, and the
 * others continue.
 */
export function createAudience<Request, Data>(log: Logger) {
  const registry = new DataSiloListenerRegistry<Data>();
  const demands = new Map<string, Map<DataListener<Data>, Request>>();
  const eventListeners = new Set<(event: DataSiloEvent) => void>();
  const news: { key: string; state: DataSiloState<Data> }[] = [];

  const logFailure = (failure: unknown) =>
    log.error(`A listener failed: ${describeError(failure)}`);

  function safely(call: () => void) {
    try {
      call();
    } catch (failure) {
      logFailure(failure);
    }
  }

  function report(event: DataSiloEvent) {
    for (const listener of eventListeners) safely(() => listener(event));
  }

  function dispatch(key: string, state: DataSiloState<Data>) {
    if (!registry.hasActiveListeners(key)) return;
    const startedAt = monotonicNow();
    registry.dispatchDataContainer(key, state).catch(logFailure);
    report({ type: 'DispatchListeners', durationMilliseconds: monotonicNow() - startedAt });
  }

  function withdrawDemand(key: string, listener: DataListener<Data>) {
    demands.get(key)?.delete(listener);
    if (demands.get(key)?.size === 0) demands.delete(key);
  }

  return {
    report,
    addEventListener: (listener: (event: DataSiloEvent) => void) =>
      void eventListeners.add(listener),

    /** Adds a listener. `demand` is the request, if the listener needs the data to be loaded. */
    add(key: string, listener: DataListener<Data>, demand?: { request: Request }) {
      registry.addListener(key, listener);
      if (!demand) return withdrawDemand(key, listener);
      const ofKey = demands.get(key) ?? new Map<DataListener<Data>, Request>();
      demands.set(key, ofKey.set(listener, demand.request));
    },

    remove(key: string, listener: DataListener<Data>) {
      registry.removeListener(key, listener);
      withdrawDemand(key, listener);
    },

    watchedKeys: () => registry.activeKeys(),
    /** The requests of listeners that need this key. They are all equivalent. */
    demandsFor: (key: string): Request[] => Array.from(demands.get(key)?.values() ?? []),

    tellOne: (listener: DataListener<Data>, key: string, state: DataSiloState<Data>) =>
      safely(() => listener(key, state)),

    /**
     * Calls all listeners. If one of them causes another state, that waits until all have got this
     * one.
     */
    tellAll(key: string, state: DataSiloState<Data>) {
      news.push({ key, state });
      if (news.length > 1) return;
      for (const next of news) dispatch(next.key, next.state);
      news.length = 0;
    },
  };
}
