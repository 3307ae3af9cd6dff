// Wake-up lights that a set-up couldn't set. The set-up goes on without them, but its alarms need
// them.

import * as v from 'valibot';

import { Endpoint } from '#bedside/alarms';
import { isNocturoDevice, LOG_TAG_CONSTANTS } from '#bedside/device';
import { deviceInformationStore } from '#connectivity/devices';
import { createOutbox, createSender } from '#platform/outbox';
import {
  askAgainLater,
  createLogger,
  describeError,
  executeWithTimeout,
} from '#platform/utilities';

import { setWakeLightTarget } from './wakeLight';

const log = createLogger(LOG_TAG_CONSTANTS.oobeWorkflowTag);

/** The waiting lights, by their devices' serial numbers. */
const outbox = createOutbox({ name: 'bedsideWakeLights', content: v.string() });

const sender = createSender('Wake-up lights', () =>
  outbox.send(async ({ content: serialNumber }, mayGoOn) => {
    try {
      const devices = await executeWithTimeout(() => deviceInformationStore.refreshAndGetDevices());
      // The account may have changed meanwhile.
      if (!(await mayGoOn())) return 'keep';
      const device = devices.find((one) => isNocturoDevice(one) && one.identifier === serialNumber);
      // A device that was removed meanwhile has no alarms.
      if (device) await setWakeLightTarget(Endpoint.of(device));
      return undefined;
    } catch (error) {
      log.warn(`A wake-up light waits: ${describeError(error)}`);
      return 'keep';
    }
  }),
);

/** Keeps trying to set the waiting lights. Call it at each start of the application. */
export const keepSettingWaitingLights = sender.keepSending;

/** Stores a light that couldn't be set. It's tried again later, also after a restart. */
export async function setLightLater(serialNumber: string): Promise<void> {
  await outbox.update(({ items }, newItem) => ({
    items: [...items.filter(({ content }) => content !== serialNumber), newItem(serialNumber)],
  }));
  askAgainLater(1, () => void sender.send());
}
