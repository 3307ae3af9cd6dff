/*
 * Flips the heart rate broadcast away from the value the caller passes in. Control goes through
 * three gates in order: Bluetooth, the feature, then a connected band. The first gate that fails
 * ends the attempt with a toast or a log line. Past them the command is written and confirmed, and
 * only then do the store, the stored copy and the metrics take the new value.
 */
import { getConnectedAccessory } from '#connectivity/accessory';
import { Connectivity } from '#native';
import { describeError, ensureDone } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { log } from '../log';
import { broadcastMetrics, logEvent } from '../metrics';
import {
  setFailedBluetoothOffToastProps,
  setFailedDisableNoBandConnectionToastProps,
  setFailedDisableToastProps,
  setFailedEnableNoBandConnectionToastProps,
  setFailedEnableToastProps,
} from '../toasts';
import { fetchCurrentIsBroadcastingBleHelper, writeBroadcasting } from './bandCalls';
import { change, type BroadcastStore } from './BroadcastStore';
import { storeBroadcastingState } from './storedBroadcastingState';

function count(
  metric: 'BluetoothEnabled' | 'AccessoryConnected' | 'SettingToggled',
  isSo: boolean,
) {
  // A false is recorded as 0 rather than skipped, so both outcomes reach the metric.
  broadcastMetrics.recordCounter('SetBleBroadcast', metric, Number(isSo));
}

function showFailure(turnsOn: boolean) {
  toastApi.showToast(turnsOn ? setFailedEnableToastProps : setFailedDisableToastProps);
}

async function sendCommand(store: BroadcastStore, turnsOn: boolean) {
  const accessory = await getConnectedAccessory();
  count('AccessoryConnected', accessory !== null);
  if (!accessory) {
    toastApi.showToast(
      turnsOn
        ? setFailedEnableNoBandConnectionToastProps
        : setFailedDisableNoBandConnectionToastProps,
    );
    log.info('Set BLE enabled failed. No connected accessory.');
    return;
  }

  // Set only after a band was found: the early return above never reaches the `finally` that
  // clears it.
  change(store, { isProcessing: true });
  try {
    // The check compares the fetched state with the wanted one, so a fetched true doesn't confirm
    // turning off.
    await ensureDone(
      writeBroadcasting(accessory, turnsOn),
      async () => (await fetchCurrentIsBroadcastingBleHelper(true)) === turnsOn,
    );
    // A failed command skips these updates, so both copies keep their earlier value.
    change(store, { isBroadcastingBle: turnsOn, storedBroadcastingState: turnsOn });
    storeBroadcastingState(turnsOn);
    void logEvent('settings_ble_broadcast_toggled', { setting_enabled: turnsOn ? '1' : '0' });
    count('SettingToggled', turnsOn);
  } catch {
    log.info('Set BLE broadcast failed in `accessory.setBooleanState`');
    showFailure(turnsOn);
  } finally {
    change(store, { isProcessing: false });
  }
}

/**
 * Turns the broadcast on or off. Resolves when the command is on its way, or can't be sent. It
 * never rejects.
 */
export async function toggleBroadcast(
  store: BroadcastStore,
  isEnabled: boolean,
  currentValue: boolean,
): Promise<void> {
  // With a current value of true, this is false and the command turns the broadcast off.
  const turnsOn = !currentValue;
  log.info(`updateIsBroadcastingBle. Current value: ${currentValue}. Toggling to ${turnsOn}`);

  function giveUp(error: unknown) {
    log.error(`Set BLE broadcast failed before the band was asked: ${describeError(error)}`);
    showFailure(turnsOn);
  }

  try {
    const isBluetoothOn = await Connectivity.isBluetoothEnabled();
    count('BluetoothEnabled', isBluetoothOn);
    // The command isn't awaited, so the surrounding `catch` can't see its rejection, for instance
    // from looking up the band. It needs its own handler.
    if (!isBluetoothOn) toastApi.showToast(setFailedBluetoothOffToastProps);
    else if (!isEnabled) log.info('Feature not supported.');
    else sendCommand(store, turnsOn).catch(giveUp);
  } catch (error) {
    giveUp(error);
  }
}
