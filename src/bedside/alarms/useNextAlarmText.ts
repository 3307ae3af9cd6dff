import type { DeviceIdentifier } from '#native';

/**
 * When a bedside device rings next, as a line of text. It says nothing while the device's alarms
 * are unknown, which they always are until this domain is built.
 */
export function useNextAlarmText(_device: DeviceIdentifier): string | undefined {
  return undefined;
}
