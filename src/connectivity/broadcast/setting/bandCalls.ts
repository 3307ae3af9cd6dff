import { getConnectedAccessory } from '#connectivity/accessory';
import {
  Connectivity,
  getBleBroadcastingEnabled,
  getBleHeartRateBroadcastingPairedDevices,
  setBleBroadcastingEnabled,
  type Accessory,
  type ConnectivityErrorCode,
} from '#native';
import {
  describeError,
  getErrorCode,
  ONE_SECOND_MS,
  timeout,
  TimeoutError,
} from '#platform/utilities';

import { log } from '../log';
import { broadcastMetrics } from '../metrics';

const ANSWER_LIMIT_MS = 10 * ONE_SECOND_MS;

const LOST_CONNECTION: ConnectivityErrorCode[] = ['NOT_CONNECTED', 'BLUETOOTH_OFF'];

/**
 * The band's answer. Null when it wasn't asked, or didn't answer, which says nothing about its
 * firmware.
 */
type Answer<Value> = Value | 'Unsupported' | null;

interface Query<Value> {
  name: string;
  method: 'GetBleBroadcast' | 'GetBleHRBroadcastPairedDevices';
  ask: (accessory: Accessory) => Promise<Value>;
  describe: (value: Value) => string;
  logLookupFailure: () => void;
}

function wasUnanswered(error: unknown): boolean {
  return (
    error instanceof TimeoutError || LOST_CONNECTION.some((code) => code === getErrorCode(error))
  );
}

async function runQuery<Value>(isEnabled: boolean, query: Query<Value>): Promise<Answer<Value>> {
  const accessory = isEnabled && (await getConnectedAccessory().catch(query.logLookupFailure));
  if (!accessory) return null;

  try {
    const value = await broadcastMetrics.decorateAsync(query.method)(() =>
      timeout(query.ask(accessory), ANSWER_LIMIT_MS),
    )();
    log.info(query.describe(value));
    return value;
  } catch (error) {
    if (wasUnanswered(error)) return null;

    log.info(
      `Retreiving ${query.name} failed.  The firmware does not support it. Threw this error. ${describeError(error)}`,
    );
    return 'Unsupported';
  }
}

export function fetchCurrentIsBroadcastingBleHelper(isEnabled: boolean): Promise<Answer<boolean>> {
  return runQuery(isEnabled, {
    name: 'BleBroadcastEnabled',
    method: 'GetBleBroadcast',
    ask: getBleBroadcastingEnabled,
    describe: (isOn) => `isBroadcastingBle: ${isOn ? 'enabled' : 'disabled'}`,
    logLookupFailure: () => log.info('Failed to get BLE broadcast initial state'),
  });
}

export function fetchCurrentIsNumberOfPairedDevices(isEnabled: boolean): Promise<Answer<number>> {
  return runQuery(isEnabled, {
    name: 'BleHeartRateBroadcastingPairedDevices',
    method: 'GetBleHRBroadcastPairedDevices',
    ask: getBleHeartRateBroadcastingPairedDevices,
    describe: (count) => `BleHeartRateBroadcastingPairedDevices: ${count}`,
    logLookupFailure: () => log.error('Failed to get BLE broadcast paired number of devices state'),
  });
}

export const writeBroadcasting = broadcastMetrics.decorateAsync('SetBleBroadcast')(
  (accessory: Accessory, isOn: boolean) =>
    timeout(setBleBroadcastingEnabled(accessory, isOn), ANSWER_LIMIT_MS),
);

export const clearPairing = broadcastMetrics.decorateAsync('ClearBleHRBroadcastPairing')(
  (accessory: Accessory) =>
    timeout(Connectivity.clearBleHeartRateBroadcastPairing(accessory), ANSWER_LIMIT_MS),
);
