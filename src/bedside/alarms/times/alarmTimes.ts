import type { DateTime } from 'luxon';

import type {
  AlarmConfiguration,
  AlarmRecord,
  AlarmRecurrence,
  ExtensionEnablement,
  ExtensionName,
} from '#bedside/contract';

import type { DeviceAlarm } from '../model/DeviceAlarm';

/** When one alarm rings, and how often. The time stands in the device's zone. */
export interface AlarmSchedule {
  dateTime: DateTime;
  /** Absent for a one-off alarm. */
  recurrence?: AlarmRecurrence;
}

/** Reads when the alarm rings. Whatever the alarm service answers passes through here. */
export function extendAlarmTriggerWithTimeAndDate(_alarm: AlarmRecord): DeviceAlarm {
  throw new Error('Not built yet');
}

/** The next ringing after now. Nothing for a one-off alarm that has rung, or an unknown frequency. */
export function getNextRinging(_schedule: AlarmSchedule): DateTime | undefined {
  // Not built yet.
  return undefined;
}

/** Whether the alarm will ring: one-off alarms stay "ON" after their time. */
export function isAlarmOn(_alarm: DeviceAlarm): boolean {
  // Not built yet.
  return false;
}

/** The trigger to send: with 0 seconds, and of a repeating alarm with its next ringing. */
export function toTrigger(_schedule: AlarmSchedule): AlarmConfiguration['trigger'] {
  throw new Error('Not built yet');
}

/**
 * Turns a stored alarm back into what saves it. What the application doesn't know of goes back as it
 * came: music, an interval of two weeks, an unknown frequency.
 */
export function toConfiguration(_alarm: DeviceAlarm): AlarmConfiguration {
  throw new Error('Not built yet');
}

export function withExtension<Carrier extends Pick<AlarmConfiguration, 'extensions'>>(
  _carrier: Carrier,
  _name: ExtensionName,
  _enablement: ExtensionEnablement,
): Carrier {
  throw new Error('Not built yet');
}

/** Those that are on and ring in the same minute of a common day. An alarm isn't its own conflict. */
export function getConflictingAlarms(
  _alarm: DeviceAlarm,
  _alarms: readonly DeviceAlarm[],
): DeviceAlarm[] {
  // Not built yet.
  return [];
}

/** The same for an alarm that is yet to be saved, in place of `edited` if there is one. */
export function getConflictingAlarmsForConfig(
  _configuration: AlarmConfiguration,
  _alarms: readonly DeviceAlarm[],
  _edited?: DeviceAlarm,
): DeviceAlarm[] {
  // Not built yet.
  return [];
}
