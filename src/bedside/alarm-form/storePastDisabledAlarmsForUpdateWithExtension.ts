import type { DeviceAlarm, Endpoint, PendingExtension } from '#bedside/alarms';

/** Keeps a changed default for the alarms that are off. Rejects with the times of those that failed. */
export function storePastDisabledAlarmsForUpdateWithExtension(
  _endpoint: Endpoint,
  _alarms: readonly DeviceAlarm[],
  _extension: PendingExtension,
): Promise<void> {
  // Not built yet.
  return Promise.resolve();
}
