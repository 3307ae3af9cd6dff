import { defer, distinctUntilChanged, catchError, EMPTY, startWith, switchMap } from 'rxjs';

import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import {
  DeviceChangeEventConverter,
  getChannel,
  getPairedDevices,
  isBandDeviceType,
  stringifyDeviceIdentifier,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { defaultPreferredDevice } from '#home/device-onboarding';
import { homePageLog, homePageMetrics } from '#home/feed';
import { retry, useObservable } from '#platform/utilities';

export type DeviceList = readonly DeviceIdentifier[];

const NO_DEVICES: DeviceList = [];

const isBand = ({ namespace }: DeviceIdentifier) => isBandDeviceType(namespace);
const toText = (devices: DeviceList) => devices.map(stringifyDeviceIdentifier).join('');

/** The first band, or else the first device. */
export function getPreferredDevice(devices: DeviceList): DeviceIdentifier | undefined {
  return devices.find(isBand) ?? devices[0];
}

async function getAllDevices(): Promise<DeviceList> {
  const paired = await getPairedDevices();
  const lacksBand = !paired.some(isBand) && (await hasUserSkippedStoredAccessoryPairing());
  const devices = lacksBand ? [...paired, defaultPreferredDevice] : paired;

  const types = devices.map(({ namespace }) => namespace).join(',');
  homePageLog.info(`[useDevices] all active deviceTypes ${types}`);
  return devices;
}

// The recorder logs and counts a load that fails. After some attempts the list stays as it was.
const loadDevices = homePageMetrics.decorateAsync('GetAllDevices')(getAllDevices);
const load = defer(() => retry(loadDevices)).pipe(catchError(() => EMPTY));

const deviceLists = defer(() => getChannel(DeviceChangeEventConverter).receive()).pipe(
  startWith(undefined),
  switchMap(() => load),
  distinctUntilChanged((before, now) => toText(before) === toText(now)),
);

/**
 * The person's devices, as they come and go. The list is empty at first, and stays the same object
 * while it's equal.
 */
export function useDevices(): DeviceList {
  return useObservable(deviceLists) ?? NO_DEVICES;
}
