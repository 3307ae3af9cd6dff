import { getState } from '#core/store';

import type { DeviceAlarm } from '../model/DeviceAlarm';
import type { Endpoint } from '../model/Endpoint';
import type { AlarmsRegistration } from '../registrations';

/** None also while the list isn't known. */
export const getAlarmsFromStore = (
  { storeField }: AlarmsRegistration,
  { endpointId }: Endpoint,
): readonly DeviceAlarm[] => getState()[storeField]?.deviceAlarms[endpointId] ?? [];

export const isListKnown = (
  { storeField }: AlarmsRegistration,
  { endpointId }: Endpoint,
): boolean => getState()[storeField]?.deviceAlarms[endpointId] !== undefined;
