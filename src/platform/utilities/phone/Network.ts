import { BehaviorSubject } from 'rxjs';

import { NativeNetwork, onNetworkChange, type NetworkStatus as NativeStatus } from '#native';

import { timeout } from '../async/timeLimits';
import { describeError } from '../errors/describeError';
import { ONE_SECOND_MS } from '../time/timeConstants';
import { createLogger } from './Log';

export interface NetworkStatus {
  isInternetReachable: boolean;
  /** "wifi", "cellular", "none" and the like; a cellular network may tell its generation. */
  type: { name: string; generation?: string };
}

type NetworkListener = (status: NetworkStatus) => void;

const log = createLogger('Network');
const subscriptions = new Map<NetworkListener, () => void>();
let isMonitoring = false;

/** The last status that the monitor has seen: none before `initRivuzeNetwork` has an answer. */
export const networkStatusSubject = new BehaviorSubject<NetworkStatus | undefined>(undefined);

function toStatus({ type, generation, isInternetReachable }: NativeStatus): NetworkStatus {
  return { isInternetReachable, type: { name: type || 'Unknown', generation } };
}

export async function getNetworkStatus(): Promise<NetworkStatus> {
  return toStatus(await NativeNetwork.getStatus());
}

/** Only when the phone says so, and at once: a guess would hide the real failure. */
export function isKnownToBeOffline(): Promise<boolean> {
  return timeout(getNetworkStatus(), ONE_SECOND_MS).then(
    ({ isInternetReachable }) => !isInternetReachable,
    () => false,
  );
}

/** A listener that throws must not keep the news from the others. */
function listen(listener: NetworkListener): () => void {
  return onNetworkChange((status) => {
    try {
      listener(toStatus(status));
    } catch (error) {
      log.error(`A listener failed: ${describeError(error)}`);
    }
  });
}

/** Tells the present status, unless a change comes before the phone's answer, and every change. */
function follow(onPresent: NetworkListener, onChange: NetworkListener): () => void {
  let isPresentWanted = true;
  getNetworkStatus().then(
    (status) => isPresentWanted && onPresent(status),
    (error: unknown) => log.warn(`The status is unknown: ${describeError(error)}`),
  );
  const stopListening = listen((status) => {
    isPresentWanted = false;
    onChange(status);
  });
  return () => {
    isPresentWanted = false;
    stopListening();
  };
}

/** Tells the present status and every change, until the returned function is called. */
export const followNetworkStatus = (listener: NetworkListener) => follow(listener, listener);

/** Starts the monitor behind `networkStatusSubject`. Asking again does nothing. */
export function initRivuzeNetwork(): void {
  if (isMonitoring) return;
  isMonitoring = true;
  followNetworkStatus((status) => networkStatusSubject.next(status));
}

/** Calls back each time the internet comes back, until the returned function is called. */
export function onInternetReachable(callback: () => void): () => void {
  let wasReachable = false;
  return follow(
    ({ isInternetReachable }) => (wasReachable = isInternetReachable),
    ({ isInternetReachable }) => {
      const hasComeBack = isInternetReachable && !wasReachable;
      wasReachable = isInternetReachable;
      if (hasComeBack) callback();
    },
  );
}

export const Network = {
  getNetworkStatus,

  /** The listener hears every change from now on. */
  subscribe(listener: NetworkListener): void {
    if (!subscriptions.has(listener)) subscriptions.set(listener, listen(listener));
  },

  unsubscribe(listener: NetworkListener): void {
    subscriptions.get(listener)?.();
    subscriptions.delete(listener);
  },
};
