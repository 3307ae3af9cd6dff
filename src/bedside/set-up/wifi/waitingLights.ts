// The set-up goes on without the wake-up light, and its alarms count on it all the same.

import * as v from 'valibot';

import { Endpoint } from '#bedside/alarms';
import { isNocturoDevice, LOG_TAG_CONSTANTS } from '#bedside/device';
import { deviceInformationStore } from '#connectivity/devices';
import { onAppStateChange } from '#native';
import { createOutbox } from '#platform/outbox';
import {
  createLogger,
  describeError,
  executeWithTimeout,
  isAppActive,
  ONE_MINUTE_MS,
} from '#platform/utilities';

import { setWakeLightTarget } from './wakeLight';

const log = createLogger(LOG_TAG_CONSTANTS.oobeWorkflowTag);

/** The serial numbers of their devices. */
const outbox = createOutbox({ name: 'bedsideWakeLights', content: v.string() });

let nextTry: ReturnType<typeof setTimeout> | undefined;

function tryLater(): void {
  clearTimeout(nextTry);
  nextTry = setTimeout(trySoon, ONE_MINUTE_MS);
}

async function setWaitingLights(): Promise<void> {
  const { waiting } = await outbox.send(async ({ content: serialNumber }) => {
    try {
      const devices = await executeWithTimeout(() => deviceInformationStore.refreshAndGetDevices());
      const device = devices.find((one) => isNocturoDevice(one) && one.identifier === serialNumber);
      // One that was removed meanwhile has no alarms.
      if (device) await setWakeLightTarget(Endpoint.of(device));
      return undefined;
    } catch (error) {
      log.warn(`A wake-up light waits: ${describeError(error)}`);
      return 'keep';
    }
  });
  if (waiting > 0) tryLater();
}

function trySoon(): void {
  if (!isAppActive()) return;
  setWaitingLights().catch((error: unknown) =>
    log.error(`The waiting wake-up lights can't be read: ${describeError(error)}`),
  );
}

/** For a light that couldn't be set: it's tried again each minute, also after a restart. */
export async function setLightLater(serialNumber: string): Promise<void> {
  await outbox.update(({ items }, newItem) => ({
    items: [...items.filter(({ content }) => content !== serialNumber), newItem(serialNumber)],
  }));
  tryLater();
}

/** For each start of the application. */
export function keepSettingWaitingLights(): void {
  trySoon();
  onAppStateChange(trySoon);
}
