import { use, useState } from 'react';

import { describeError, ensureDone } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { directToBLEHelp } from '../directToBLEHelp';
import { log } from '../log';
import { logEvent } from '../metrics';
import { clearPairing, fetchCurrentIsNumberOfPairedDevices } from '../setting/bandCalls';
import { BleBroadcastSettingContext } from '../setting/BleBroadcastSettingContext';
import { devicesForgottenToastProps, setFailedForgetDeviceToastProps } from '../toasts';
import { reachBand } from './reachBand';

type Sheet = 'privacy' | 'connect' | 'forget';

async function reachBandFor(eventName: string) {
  const band = await reachBand();
  void logEvent(eventName, { accessory_connected: band ? '1' : '0' });
  return band;
}

/** Adds and forgets devices that receive the broadcast. Each step has a sheet. */
export function usePairedDevices() {
  const broadcast = use(BleBroadcastSettingContext);
  const { numberOfPairedDevices: count, isBroadcastingBle, isProcessing } = broadcast;
  const [sheet, setSheet] = useState<Sheet>();
  const closeSheet = () => setSheet(undefined);

  // The sheet closes when a device has paired, or when none can, as the broadcast didn't start or
  // has stopped.
  const isFindable = isBroadcastingBle || isProcessing;
  const [before, setBefore] = useState({ count, isFindable });
  if (count !== before.count || isFindable !== before.isFindable) {
    setBefore({ count, isFindable });
    if (sheet === 'connect' && (count > before.count || !isFindable)) closeSheet();
  }

  async function addDevice() {
    if (isProcessing) return;
    if (await reachBandFor('settings_ble_broadcast_add_device_press')) setSheet('privacy');
  }

  async function acceptPrivacy() {
    closeSheet();
    // The band may have disconnected while the person was reading.
    if (!(await reachBand())) return;

    setSheet('connect');
    if (!isBroadcastingBle) await broadcast.updateIsBroadcastingBle(false);
  }

  async function forgetDevices() {
    closeSheet();
    const band = await reachBandFor('settings_ble_broadcast_forget_device_confirm');
    if (!band) return;

    try {
      await ensureDone(
        clearPairing(band),
        async () => (await fetchCurrentIsNumberOfPairedDevices(true)) === 0,
      );
      toastApi.showToast(devicesForgottenToastProps);
    } catch (error) {
      log.info(`Clearing the broadcast's pairings failed: ${describeError(error)}`);
      toastApi.showToast(setFailedForgetDeviceToastProps);
    }
  }

  function getHelp() {
    // A sheet would cover the help page.
    closeSheet();
    directToBLEHelp();
  }

  const askToForget = () => setSheet('forget');

  return {
    count,
    sheet,
    closeSheet,
    addDevice,
    acceptPrivacy,
    getHelp,
    askToForget,
    forgetDevices,
  };
}
