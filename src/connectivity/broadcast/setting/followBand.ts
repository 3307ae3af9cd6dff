import { addAccessoryStorageObserver, isStoredAccessory } from '#connectivity/accessory';
import { addConnectivityEventListener, type Accessory } from '#native';
import { describeError } from '#platform/utilities';

import { BLE_SETTING_TAG, log } from '../log';
import { logEvent } from '../metrics';
import {
  fetchCurrentIsBroadcastingBleHelper,
  fetchCurrentIsNumberOfPairedDevices,
} from './bandCalls';
import { unknownBroadcastState } from './BleBroadcastSettingContext';
import { change, type BroadcastStore } from './BroadcastStore';
import { readStoredBroadcastingState, storeBroadcastingState } from './storedBroadcastingState';

const stateOf = (isBroadcastingBle: boolean) => ({
  isBleFeatureSupportedByFirmware: true,
  isBroadcastingBle,
});

const countOf = (numberOfPairedDevices: number) => ({
  isBleFeatureNumberPairedDevicesSupported: true,
  numberOfPairedDevices,
});

function takeState(store: BroadcastStore, isOn: boolean) {
  change(store, { ...stateOf(isOn), storedBroadcastingState: isOn });
  storeBroadcastingState(isOn);
}

export async function fetchBroadcast(store: BroadcastStore, isEnabled: boolean): Promise<void> {
  // The band's own report counts for more than the storage, which may have failed to forget.
  const { isBleFeatureSupportedByFirmware: isKnown, storedBroadcastingState } = store.value;
  const wasOn = isKnown ? storedBroadcastingState : await readStoredBroadcastingState();
  change(store, { storedBroadcastingState: wasOn });

  // Each answer is applied at once, as an event may arrive before the second one.
  const isOn = await fetchCurrentIsBroadcastingBleHelper(isEnabled);
  if (isOn === 'Unsupported') change(store, { isBleFeatureSupportedByFirmware: false });
  else if (isOn !== null) takeState(store, isOn);
  // The broadcast also runs without the phone, so if the band can't be asked, its last known state
  // counts.
  else if (wasOn) change(store, stateOf(true));

  const count = await fetchCurrentIsNumberOfPairedDevices(isEnabled);
  if (count === 'Unsupported') change(store, { isBleFeatureNumberPairedDevicesSupported: false });
  else if (count !== null) change(store, countOf(count));

  log.info(`Read from the band: broadcasting ${isOn}, paired devices ${count}`);
}

function takeReport(store: BroadcastStore, isOn: boolean) {
  log.info(`Received BleHeartRateBroadcastEnabledStateEvent: ${isOn}`);
  if (isOn !== store.value.isBroadcastingBle) {
    void logEvent('settings_ble_broadcast_advertising_toggle', {
      setting_enabled: isOn ? '1' : '0',
    });
  }
  takeState(store, isOn);
}

function takeCount(store: BroadcastStore, count: number) {
  log.info(`Received BleHeartRatePairedDevicesStateEvent: ${count}`);
  change(store, countOf(count));
}

function ifStored(accessory: Accessory, take: () => void) {
  isStoredAccessory(accessory, BLE_SETTING_TAG).then(
    (isStored) => isStored && take(),
    (error: unknown) => log.error(`Dropped an event of a band: ${describeError(error)}`),
  );
}

/** Applies the paired band's reports to the store, until the returned function is called. */
export function followBand(store: BroadcastStore): () => void {
  // The type is checked first, as live samples arrive here too, and must not read the storage.
  const stopListening = addConnectivityEventListener((event) => {
    if (event.payloadType === 'BleHeartRateBroadcastEnabledStateEvent') {
      ifStored(event.accessory, () => takeReport(store, event.payloadValue.enabled));
    } else if (event.payloadType === 'BleHeartRatePairedDevicesStateEvent') {
      ifStored(event.accessory, () => takeCount(store, event.payloadValue));
    }
  });

  const stopObserving = addAccessoryStorageObserver({
    onAccessoryStored() {},
    onAccessoryRemoved() {
      store.next(unknownBroadcastState);
      storeBroadcastingState(false);
    },
  });

  return () => {
    stopListening();
    stopObserving();
  };
}
