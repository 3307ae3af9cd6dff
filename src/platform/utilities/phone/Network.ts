import { BehaviorSubject } from 'rxjs';

import { NativeNetwork, onNetworkChange, type NetworkStatus as NativeStatus } from '#native';

import { timeout } from '../async/timeLimits';
import { describeError } from '../errors/describeError';
import { ONE_SECOND_MS } from '../time/timeConstants';
import { createLogger } from './Log';

export interface NetworkStatus {
  isInternetReachable: boolean;
  /**
   * The kind of connection: "wifi", "cellular", "none" and others. For a cellular network, the
   * generation may be known.
   */
  type: { name: string; generation?: string };
}

type NetworkListener = (status: NetworkStatus) => void;

const log = createLogger('Network');
const subscriptions = new Map<NetworkListener, () => void>();
let isMonitoring = false;

/** The monitor's last status. Undefined until `initRivuzeNetwork` has an answer. */
export const networkStatusSubject = new BehaviorSubject<NetworkStatus | undefined>(undefined);

function toStatus({ type, generation, isInternetReachable }: NativeStatus): NetworkStatus {
  return { isInternetReachable, type: { name: type || 'Unknown', generation } };
}

export async function getNetworkStatus(): Promise<NetworkStatus> {
  return toStatus(await NativeNetwork.getStatus());
}

/**
 * Whether the phone reports that it's offline. The answer comes quickly. If it's unknown it's
 * false, because a guess would hide the real failure.
 */
export function isKnownToBeOffline(): Promise<boolean> {
  return timeout(getNetworkStatus(), ONE_SECOND_MS).then(
    ({ isInternetReachable }) => !isInternetReachable,
    () => false,
  );
}

/** Adds a listener. If it throws, the others are still called. */
function listen(listener: NetworkListener): () => void {
  return onNetworkChange((status) => {
    try {
      listener(toStatus(status));
    } catch (error) {
      log.error(`A listener failed: ${describeError(error)}`);
    }
  });
}

/**
 * Reports the present status, unless a change comes before the phone's answer, and every change.
 */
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

/**
 * Calls the listener with the present status and every change. Returns a function that stops this.
 */
export const followNetworkStatus = (listener: NetworkListener) => follow(listener, listener);

/** Starts the monitor for `networkStatusSubject`. Repeated calls do nothing. */
export function initRivuzeNetwork(): void {
  if (isMonitoring) return;
  isMonitoring = true;
  followNetworkStatus((status) => networkStatusSubject.next(status));
}

/** Calls back each time the internet comes back. Returns a function that stops this. */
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

  /** Calls the listener for every change from now on. */
  subscribe(listener: NetworkListener): void {
    if (!subscriptions.has(listener)) subscriptions.set(listener, listen(listener));
  },

  unsubscribe(listener: NetworkListener): void {
    subscriptions.get(listener)?.();
    subscriptions.delete(listener);
  },
};
