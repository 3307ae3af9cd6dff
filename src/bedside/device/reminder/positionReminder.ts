import * as v from 'valibot';

import { deviceInformationStore } from '#connectivity/devices';
import { onAppStateChange } from '#native';
import {
  Authentication,
  createPersonRecord,
  subscribeToPersonChange,
} from '#platform/authentication';
import { createSerialQueue, describeError } from '#platform/utilities';

import { isNocturoDevice } from '../deviceQueries';
import { emitToggleInteractionEvent } from '../events';
import { log } from '../log';
import {
  addNocturoPositionReminderNotification,
  deleteNocturoPositionReminderNotification,
} from './reminderNotices';

const setting = createPersonRecord('bedside.positionReminder', v.boolean(), { isOnlyCopy: true });

/** Changes take turns. Each begins with the stored result of the one before. */
const inTurn = createSerialQueue();

/**
 * Whether the reminder is on. It's off until the person switches it on, and while nobody is signed
 * in.
 */
const isReminderOn = async () =>
  (await Authentication.getCurrentPersonId()) !== null && ((await setting.read()) ?? false);

/**
 * Whether the device was removed, perhaps with another phone. The person then no longer has the
 * switch.
 */
async function isDeviceGone(): Promise<boolean> {
  try {
    return !(await deviceInformationStore.getDevices()).some(isNocturoDevice);
  } catch {
    return false;
  }
}

/** Plans or removes the notifications, as the current person wants. */
async function alignNotices(): Promise<void> {
  const isWanted = (await isReminderOn()) && !(await isDeviceGone());
  if (isWanted) await addNocturoPositionReminderNotification();
  else await deleteNocturoPositionReminderNotification();
}

async function change(isOn: boolean): Promise<void> {
  // The notifications are planned first, because a reminder that can't be planned isn't on.
  if (isOn) await addNocturoPositionReminderNotification();
  await (isOn ? setting.write(true) : setting.remove()).finally(alignNotices);
}

/** Whether the reminder of the device's position is on, after all changes so far. */
export const getNocturoPositionReminderSettingValue = (): Promise<boolean> => inTurn(isReminderOn);

/** Turns the reminder off, for a device that is removed or a phone without notifications. */
export const turnOffPositionReminder = (): Promise<void> => inTurn(() => change(false));

/** Reverses the stored setting, whatever the switch on the screen has shown. */
export const togglePositionReminder = (): Promise<void> =>
  inTurn(async () => {
    log.info('performing actions on press of reminder notification toggle');
    const isOn = !(await isReminderOn());
    void emitToggleInteractionEvent('calibration_reminder_toggle', isOn, '1');
    await change(isOn);
  });

function renew(): void {
  inTurn(alignNotices).catch((error: unknown) =>
    log.error(`The position reminder was not renewed: ${describeError(error)}`),
  );
}

/**
 * Keeps the reminder planned. Call it at each start, because only a few Sundays are planned at a
 * time. From then on the reminder follows the current person, and pauses when they sign out. It's
 * renewed each time that they leave the application, which may have run for weeks, or have removed
 * the device meanwhile.
 */
export function startPositionReminder(): () => void {
  renew();
  const stops = [
    subscribeToPersonChange(renew),
    onAppStateChange((state) => {
      if (state === 'background') renew();
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
