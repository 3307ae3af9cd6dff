// When each device finished onboarding. The dates belong to the phone, and outlast a change of person.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import { OrvelDevice3, type DeviceName } from '#connectivity/devices';
import { readSlotWidgetCache, slotWidgetsLog as log, StoredDateTime } from '#home/feed';
import {
  createSerialQueue,
  describeError,
  readableItemsOf,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import type { HomeDeviceName } from './deviceTypes';

const DEVICE_OOBE_INFORMATION_KEY = 'device_oobe_information';

const StoredEntries = readableItemsOf(
  'noted devices',
  v.tuple([v.string(), v.looseObject({ oobeDateTime: StoredDateTime })]),
);

type OobeInformationMap = ReadonlyMap<string, { oobeDateTime: DateTime }>;

const inTurn = createSerialQueue();
let held: Promise<OobeInformationMap> | undefined;

/** Dates that couldn't be stored yet. Each recording and each lookup tries again. */
const unstored = new Map<string, { oobeDateTime: DateTime }>();

async function storeDates(): Promise<void> {
  const dates = [...unstored];
  if (dates.length === 0) return;

  // Reads the stored dates: the map in memory may lack those of other devices.
  const stored = await readStoredJson(DEVICE_OOBE_INFORMATION_KEY, StoredEntries);
  const all = new Map([...(stored ?? []), ...dates]);
  await RivuzePersistentStorage.setItem(DEVICE_OOBE_INFORMATION_KEY, JSON.stringify([...all]));
  for (const [name, date] of dates) if (unstored.get(name) === date) unstored.delete(name);
}

/** Stores the dates, and never rejects: without them only a few first-use cards are missing. */
const tryToStoreDates = (): Promise<void> =>
  storeDates().catch((error: unknown) => {
    const names = [...unstored.keys()].join();
    log.error(`[recordDeviceOobeInformation] ${names} not recorded yet: ${describeError(error)}`);
  });

async function read(): Promise<OobeInformationMap> {
  await tryToStoreDates();
  const method = 'readDeviceInfoFromCache';
  const stored = await readSlotWidgetCache(DEVICE_OOBE_INFORMATION_KEY, method, StoredEntries);
  if (stored === undefined || unstored.size > 0) resetDeviceOobeInformationMap();
  return new Map([...(stored ?? []), ...unstored]);
}

/**
 * Reads the dates once, after any recordings that are under way. After a failure, the next call
 * tries again.
 */
export function getDeviceOobeInformationMap(): Promise<OobeInformationMap> {
  held ??= inTurn(read);
  return held;
}

/** Has the next lookup read the store again. */
export function resetDeviceOobeInformationMap(): void {
  held = undefined;
}

export async function recordDeviceOobeInformation(
  deviceName: DeviceName | HomeDeviceName,
  oobeDateTime: DateTime = DateTime.now(),
): Promise<void> {
  unstored.set(deviceName === OrvelDevice3 ? 'nocturo' : deviceName, { oobeDateTime });
  resetDeviceOobeInformationMap();
  await inTurn(tryToStoreDates);
}
