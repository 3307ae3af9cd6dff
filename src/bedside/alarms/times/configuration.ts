import type { DeviceAlarm, PendingExtensions } from '#bedside/alarm-state';
import {
  ExtensionName,
  Frequency,
  type AlarmConfiguration,
  type AlarmExtension,
  type AlarmRecurrence,
  type ExtensionEnablement,
} from '#bedside/contract';

import { getNextRinging, getNextSuchTime, scheduleOf, type AlarmSchedule } from './alarmTimes';
import { formatDateTimeISONoTimeZone } from './formats';

const hasNoDay = ({ freq, byDay = [] }: AlarmRecurrence) =>
  freq === Frequency.WEEKLY && byDay.length === 0;

/**
 * The trigger to send, with 0 seconds. For a repeating alarm it names the next ringing, because the
 * service refuses a moment in the past. One that repeats on no day rings once.
 */
export function toTrigger(schedule: AlarmSchedule): AlarmConfiguration['trigger'] {
  const { dateTime, recurrence } = schedule;
  if (!recurrence) {
    return { scheduledTime: formatDateTimeISONoTimeZone(dateTime.startOf('minute')) };
  }
  if (hasNoDay(recurrence)) return toTrigger({ dateTime: getNextSuchTime(dateTime) });

  const day = getNextRinging(schedule) ?? dateTime;
  // The clock may skip this time on this day, but the alarm keeps it.
  const scheduledTime = `${day.toFormat('yyyy-MM-dd')}T${dateTime.toFormat('HH:mm')}:00`;
  return { scheduledTime, recurrence };
}

/**
 * Turns a stored alarm back into a configuration. Unknown values are returned as they came: music,
 * an interval of two weeks, an unknown frequency.
 */
export function toConfiguration(alarm: DeviceAlarm): AlarmConfiguration {
  const { assets, extensions, trigger } = alarm;
  const { scheduledTime, recurrence } = trigger;
  const schedule = scheduleOf(alarm);
  const isReadable = recurrence
    ? getNextRinging(schedule) !== undefined
    : schedule.dateTime.isValid;
  const asItCame = { scheduledTime, ...(recurrence && { recurrence }) };
  const configuration = {
    assets,
    extensions,
    trigger: isReadable ? toTrigger(schedule) : asItCame,
  };
  // The service needs both extensions, even if its own answer lacked one.
  return Object.values(ExtensionName).reduce(
    (whole, name) =>
      withExtension(whole, name, isExtensionEnabled(whole, name) ? 'ENABLED' : 'DISABLED'),
    configuration,
  );
}

const names: readonly string[] = Object.values(ExtensionName);

/** The order of extensions. Unknown ones come last. */
function orderOf({ name }: AlarmExtension): number {
  const index = names.indexOf(name);
  return index === -1 ? names.length : index;
}

/** Switches this extension of an alarm or configuration. */
export function withExtension<Carrier extends Pick<AlarmConfiguration, 'extensions'>>(
  carrier: Carrier,
  name: ExtensionName,
  enablement: ExtensionEnablement,
): Carrier {
  const others = carrier.extensions.filter((extension) => extension.name !== name);
  const extensions = [...others, { name, enablement }].toSorted((a, b) => orderOf(a) - orderOf(b));
  return { ...carrier, extensions };
}

/**
 * Adds the changes that wait on the phone to an alarm. They replace extensions of the same name.
 */
export const withPending = (alarm: DeviceAlarm, pending: PendingExtensions[string]): DeviceAlarm =>
  Object.values(ExtensionName).reduce((merged, name) => {
    const enablement = pending?.[name];
    return enablement ? withExtension(merged, name, enablement) : merged;
  }, alarm);

export const isExtensionEnabled = (
  { extensions }: Pick<AlarmConfiguration, 'extensions'>,
  name: ExtensionName,
): boolean =>
  extensions.some((extension) => extension.name === name && extension.enablement === 'ENABLED');
