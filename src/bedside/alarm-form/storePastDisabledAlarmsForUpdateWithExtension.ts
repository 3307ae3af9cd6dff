import {
  clearPendingExtension,
  isAlarmOn,
  isExtensionEnabled,
  storePendingExtension,
  type DeviceAlarm,
  type Endpoint,
  type PendingExtension,
} from '#bedside/alarms';
import { createCustomError } from '#platform/utilities';
import { formatTime } from '#ui/strings';

import { getShownTime } from './form/AlarmFormInput';

export class ExtensionNotKeptError extends createCustomError('ExtensionNotKeptError') {
  /** The times of the alarms that didn't get the default, such as "7:05 AM". */
  readonly alarmTimes: readonly string[];

  constructor(alarms: readonly DeviceAlarm[]) {
    super(`The phone can't keep a changed default for ${alarms.length} alarms.`);
    this.alarmTimes = alarms.map((alarm) => formatTime(getShownTime(alarm)));
  }
}

const tokensOf = (alarms: readonly DeviceAlarm[]) => alarms.map(({ alarmToken }) => alarmToken);

/**
 * Stores a changed default for the alarms that are off. Rejects with an `ExtensionNotKeptError`.
 */
export async function storePastDisabledAlarmsForUpdateWithExtension(
  endpoint: Endpoint,
  alarms: readonly DeviceAlarm[],
  extension: PendingExtension,
): Promise<void> {
  const disabled = alarms.filter((alarm) => !isAlarmOn(alarm));
  if (disabled.length === 0) return;
  await clearPendingExtension(endpoint, tokensOf(disabled), extension.name).catch(() => {
    throw new ExtensionNotKeptError(disabled);
  });

  const isOn = extension.enablement === 'ENABLED';
  const different = disabled.filter((alarm) => isExtensionEnabled(alarm, extension.name) !== isOn);
  if (different.length === 0) return;
  await storePendingExtension(endpoint, tokensOf(different), extension).catch(() => {
    throw new ExtensionNotKeptError(different);
  });
}
