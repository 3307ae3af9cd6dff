import {
  getConflictingAlarms,
  isAlarmOn,
  isExtensionEnabled,
  type DeviceAlarm,
} from '#bedside/alarms';
import type { ExtensionName } from '#bedside/contract';

import { getMinuteOf } from './alarmListItems';

const SMART_ALARM_MINUTES = 30;

/** Whether two alarms share a day, so that they would conflict at the same time of day. */
function shareDay(one: DeviceAlarm, other: DeviceAlarm): boolean {
  const { timeOfDay } = other.trigger;
  const moved = { ...one, trigger: { ...one.trigger, timeOfDay } };
  return getConflictingAlarms(moved, [other]).length > 0;
}

/** Whether some alarms ring so close together that they share a smart alarm or a light. */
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
