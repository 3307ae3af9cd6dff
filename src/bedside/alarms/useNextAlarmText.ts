import type { DeviceIdentifier } from '#native';

import { useNextAlarmTime } from './store/hooks';
import { mapDateTimeToNextAlarmString } from './times/texts';

/**
 * A text about a bedside device's next alarm, in the phone's zone. Undefined while the device's
 * alarms are unknown.
 */
export function useNextAlarmText(device: DeviceIdentifier): string | undefined {
  const next = useNextAlarmTime(device);
  return next === undefined ? undefined : mapDateTimeToNextAlarmString(next);
}
