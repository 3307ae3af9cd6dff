import {
  getConflictingAlarms,
  isAlarmOn,
  isExtensionEnabled,
  type DeviceAlarm,
} from '#bedside/alarms';
import type { ExtensionName } from '#bedside/contract';

import { getMinuteOf } from './alarmListItems';

const SMART_ALARM_MINUTES = 30;

/** Two alarms share a day if they would be in each other's way at the same time of day. */
function shareDay(one: DeviceAlarm, other: DeviceAlarm): boolean {
  const { timeOfDay } = other.trigger;
  const moved = { ...one, trigger: { ...one.trigger, timeOfDay } };
  return getConflictingAlarms(moved, [other]).length > 0;
}

/** Whether some alarms ring so close together that one smart alarm or one light serves them all. */
export function doAlarmsOverlap(alarms: readonly DeviceAlarm[], lightMinutes: number): boolean {
  const ringing = alarms.filter((alarm) => isAlarmOn(alarm));

  const areClose = (one: DeviceAlarm, other: DeviceAlarm, name: ExtensionName, minutes: number) =>
    isExtensionEnabled(one, name) &&
    isExtensionEnabled(other, name) &&
    Math.abs(getMinuteOf(one) - getMinuteOf(other)) < minutes;

  return ringing.some((one, index) =>
    ringing
      .slice(index + 1)
      .some(
        (other) =>
          (areClose(one, other, 'SLEEP_TRACKING', SMART_ALARM_MINUTES) ||
            areClose(one, other, 'WAKE_UP_LIGHTS', lightMinutes)) &&
          shareDay(one, other),
      ),
  );
}
