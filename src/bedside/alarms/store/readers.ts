import type { AlarmsRegistration, DeviceAlarm } from '#bedside/alarm-state';
import { getState } from '#core/store';

import type { Endpoint } from '../model/Endpoint';

/** None also while the list isn't known. */
export const getAlarmsFromStore = (
  { storeField }: AlarmsRegistration,
  { endpointId }: Endpoint,
): readonly DeviceAlarm[] => getState()[storeField]?.deviceAlarms[endpointId] ?? [];

export const isListKnown = (
  { storeField }: AlarmsRegistration,
  { endpointId }: Endpoint,
): boolean => getState()[storeField]?.deviceAlarms[endpointId] !== undefined;
