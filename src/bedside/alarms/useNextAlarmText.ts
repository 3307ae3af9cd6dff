import type { DeviceIdentifier } from '#native';

import { useNextAlarmTime } from './store/hooks';
import { mapDateTimeToNextAlarmString } from './times/texts';

/**
 * When a bedside device rings next, as a line of text in the phone's zone. It says nothing while the
 * device's alarms are unknown.
 */
export function useNextAlarmText(device: DeviceIdentifier): string | undefined {
  const next = useNextAlarmTime(device);
  return next === undefined ? undefined : mapDateTimeToNextAlarmString(next);
}
