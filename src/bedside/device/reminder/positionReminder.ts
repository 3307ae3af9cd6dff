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

/** Each change begins with what the one before has stored. */
const inTurn = createSerialQueue();

/** Off until the person switches it on, and while nobody is signed in. */
const isReminderOn = async () =>
  (await Authentication.getCurrentPersonId()) !== null && ((await setting.read()) ?? false);

/** Also for who has removed the device with another phone, and no longer finds the switch. */
async function isDeviceGone(): Promise<boolean> {
  try {
    return !(await deviceInformationStore.getDevices()).some(isNocturoDevice);
  } catch {
    return false;
  }
}

/** The phone then has planned what the current person wants. */
async function alignNotices(): Promise<void> {
  const isWanted = (await isReminderOn()) && !(await isDeviceGone());
  if (isWanted) await addNocturoPositionReminderNotification();
  else await deleteNocturoPositionReminderNotification();
}

async function change(isOn: boolean): Promise<void> {
  // First: a reminder that can't be planned isn't on.
  if (isOn) await addNocturoPositionReminderNotification();
  await (isOn ? setting.write(true) : setting.remove()).finally(alignNotices);
}

/** Whether the person wants to be reminded of the device's position, after all changes so far. */
export const getNocturoPositionReminderSettingValue = (): Promise<boolean> => inTurn(isReminderOn);

/** For a device that is removed, or a phone that shows no notices. */
export const turnOffPositionReminder = (): Promise<void> => inTurn(() => change(false));

/** Turns over what is stored, whatever the switch on the screen has shown. */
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
 * For each start, as only a few Sundays are ever planned. From then on the reminder follows the
 * current person, and pauses when they sign out. Each time that they leave the application it's
 * renewed: it may have run for weeks, or the device was removed meanwhile, to set up another.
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
