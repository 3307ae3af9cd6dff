import type { AlarmsRegistration, DeviceAlarm } from '#bedside/alarm-state';
import { getState } from '#core/store';

import type { Endpoint } from '../model/Endpoint';
import { withPending } from '../times/configuration';

/** The device's alarms. Empty while the list isn't known, too. */
export const getAlarmsFromStore = (
  { storeField }: AlarmsRegistration,
  { endpointId }: Endpoint,
): readonly DeviceAlarm[] => getState()[storeField]?.deviceAlarms[endpointId] ?? [];

/** Finds an alarm in the last list, with the changes that wait for it on the phone. */
export function findAlarm(
  registration: AlarmsRegistration,
  endpoint: Endpoint,
  alarmToken: string,
): DeviceAlarm | undefined {
  const alarm = getAlarmsFromStore(registration, endpoint).find(
    (one) => one.alarmToken === alarmToken,
  );
  const pending = getState()[registration.storeField]?.alarmsPendingToUpdate[endpoint.endpointId];
  return alarm && withPending(alarm, pending?.[alarmToken]);
}

export const isListKnown = (
  { storeField }: AlarmsRegistration,
  { endpointId }: Endpoint,
): boolean => getState()[storeField]?.deviceAlarms[endpointId] !== undefined;
