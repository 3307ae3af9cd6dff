// When each device finished onboarding. The dates belong to the phone, and outlast a change of person.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import { OrvelDevice3, type DeviceName } from '#connectivity/devices';
import { readSlotWidgetCache, slotWidgetsLog as log, StoredDateTime } from '#home/feed';
import {
  createSerialQueue,
  describeError,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import type { HomeDeviceName } from './deviceTypes';

const DEVICE_OOBE_INFORMATION_KEY = 'device_oobe_information';

const StoredEntries = v.array(
  v.tuple([v.string(), v.looseObject({ oobeDateTime: StoredDateTime })]),
);

type OobeInformationMap = ReadonlyMap<string, { oobeDateTime: DateTime }>;

const inTurn = createSerialQueue();
let held: Promise<OobeInformationMap> | undefined;

async function read(): Promise<OobeInformationMap> {
  const method = 'readDeviceInfoFromCache';
  return new Map(await readSlotWidgetCache(DEVICE_OOBE_INFORMATION_KEY, method, StoredEntries));
}

/** Read once, after the recordings that are under way. After a failed read it is empty. */
export function getDeviceOobeInformationMap(): Promise<OobeInformationMap> {
  held ??= inTurn(read);
  return held;
}

/** The next lookup reads the store again. */
export function resetDeviceOobeInformationMap(): void {
  held = undefined;
}

/** It never rejects: without the date a few first-use cards are missing, and that is all. */
export async function recordDeviceOobeInformation(
  deviceName: DeviceName | HomeDeviceName,
  oobeDateTime: DateTime = DateTime.now(),
): Promise<void> {
  const name = deviceName === OrvelDevice3 ? 'nocturo' : deviceName;

  const recording = inTurn(async () => {
    // Not the held map: after a failed read that lacks the other devices' dates.
    const dates = new Map(await readStoredJson(DEVICE_OOBE_INFORMATION_KEY, StoredEntries));
    dates.set(name, { oobeDateTime });
    await RivuzePersistentStorage.setItem(DEVICE_OOBE_INFORMATION_KEY, JSON.stringify([...dates]));
  });
  resetDeviceOobeInformationMap();

  await recording.catch((error: unknown) => {
    log.error(`[recordDeviceOobeInformation] ${name} was not recorded: ${describeError(error)}`);
  });
}
