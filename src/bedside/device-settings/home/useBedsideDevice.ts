import { useCallback, useState } from 'react';

import { useAlarmsRegistration } from '#bedside/alarms';
import { loadAhead } from '#core/manifest';
import { useAsyncLoader } from '#platform/loading';
import { DeviceCardWidget } from '#settings/devices';

import { findDevice, loadDevice, refreshDevices, type BedsideDevice } from './loadDevice';

type Step =
  | 'loading'
  /** The account's devices can't be read. */
  | 'unreadable'
  | 'noDevice'
  | 'ready';

async function findDeviceAndCard() {
  // The card is loaded too, because it's above all else.
  const [device] = await Promise.all([findDevice(), loadAhead(DeviceCardWidget.Component)]);
  return device;
}

/** The bedside device whose settings are shown, with their values. */
export function useBedsideDevice() {
  const registration = useAlarmsRegistration();
  const { status, value: record, reload } = useAsyncLoader(findDeviceAndCard);
  const [detailed, setDetailed] = useState<BedsideDevice>();
  const parts = useAsyncLoader(
    useCallback(async () => {
      if (!record) return;
      await loadDevice(registration, record, setDetailed);
      void refreshDevices();
    }, [registration, record]),
  );

  function findStep(): Step {
    if (status === 'error') return 'unreadable';
    if (!record) return status === 'loading' ? 'loading' : 'noDevice';
    // The details decide which rows exist, so the page waits for them. Each row waits for its own
    // value.
    return detailed || parts.status !== 'loading' ? 'ready' : 'loading';
  }

  return {
    step: findStep(),
    device: detailed ?? record,
    /** Whether the device's settings are still being loaded. */
    isLoading: parts.status === 'loading',
    /** Whether something couldn't be read. Last known values still show. */
    hasFailed: parts.status === 'error',
    tryAgain: reload,
  };
}
