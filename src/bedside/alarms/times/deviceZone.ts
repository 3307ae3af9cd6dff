import type { DateTime } from 'luxon';

import type { DeviceAlarm } from '../model/DeviceAlarm';
import type { DeviceSettings } from '../model/DeviceSettings';

/** The setting, else the zone of one of the device's alarms, else the phone's. */
export function getDeviceTimeZone(
  _settings: DeviceSettings | undefined,
  _alarms: readonly DeviceAlarm[] | undefined,
): string {
  // Not built yet.
  return 'local';
}

/** The day that `RivuzeDatePicker` means, at the hour and minute of `dateTime` and in its zone. */
export function moveToPickedDay(dateTime: DateTime, _picked: Date): DateTime {
  // Not built yet.
  return dateTime;
}

/** Keeps a one-off alarm within the next 24 hours while its day is today or tomorrow. */
export function rectifySelectedAlarmDateBasedOnUpdatedTime(
  selected: DateTime,
  _zone: string,
): DateTime {
  // Not built yet.
  return selected;
}
