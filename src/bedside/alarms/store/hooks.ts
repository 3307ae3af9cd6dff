import type { DateTime } from 'luxon';

import type { DeviceIdentifier } from '#native';

import type { DeviceAlarm } from '../model/DeviceAlarm';
import type { DeviceSettings } from '../model/DeviceSettings';
import type { Endpoint } from '../model/Endpoint';
import type { PendingExtensions } from './actions';

/** Of the store of the registration around it. Nothing while the list isn't known. */
export function useDeviceAlarms(_endpoint: Endpoint): readonly DeviceAlarm[] | undefined {
  // Not built yet.
  return undefined;
}

/** Nothing before the first load. */
export function useDeviceSettings(_endpoint: Endpoint): DeviceSettings | undefined {
  // Not built yet.
  return undefined;
}

export function useAlarmsPendingToUpdate(_endpoint: Endpoint): PendingExtensions {
  // Not built yet.
  return {};
}

/** In which the device's alarms are shown, entered and counted. */
export function useDeviceTimeZone(_endpoint: Endpoint): string {
  // Not built yet.
  return 'local';
}

/** The next ringing in the device's zone, null if there is none, nothing while that isn't known. */
export function useNextAlarmTime(_device: DeviceIdentifier): DateTime | null | undefined {
  // Not built yet.
  return undefined;
}
