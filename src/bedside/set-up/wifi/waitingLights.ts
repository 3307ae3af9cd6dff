// The set-up goes on without the wake-up light, and its alarms count on it all the same.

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

/** The serial numbers of their devices. */
const outbox = createOutbox({ name: 'bedsideWakeLights', content: v.string() });

const sender = createSender('Wake-up lights', () =>
  outbox.send(async ({ content: serialNumber }, mayGoOn) => {
    try {
      const devices = await executeWithTimeout(() => deviceInformationStore.refreshAndGetDevices());
      // They may be those of another account by now.
      if (!(await mayGoOn())) return 'keep';
      const device = devices.find((one) => isNocturoDevice(one) && one.identifier === serialNumber);
      // One that was removed meanwhile has no alarms.
      if (device) await setWakeLightTarget(Endpoint.of(device));
      return undefined;
    } catch (error) {
      log.warn(`A wake-up light waits: ${describeError(error)}`);
      return 'keep';
    }
  }),
);

/** For each start of the application. */
export const keepSettingWaitingLights = sender.keepSending;

/** For a light that couldn't be set: it's tried again later, also after a restart. */
export async function setLightLater(serialNumber: string): Promise<void> {
  await outbox.update(({ items }, newItem) => ({
    items: [...items.filter(({ content }) => content !== serialNumber), newItem(serialNumber)],
  }));
  askAgainLater(1, () => void sender.send());
}
