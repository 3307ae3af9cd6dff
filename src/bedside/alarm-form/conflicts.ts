import {
  ErrorType,
  getAlarmsFromStore,
  operationsOf,
  type AlarmsRegistration,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';
import { createCustomError, createLogger } from '#platform/utilities';

import type { AlarmErrorProperties } from './AlarmErrorModal';
import {
  getErrorPropertiesOf,
  type AdditionalErrorProperties,
} from './parts/getAdditionalErrorProperties';

const log = createLogger('alarm-modal-common');

const ReplaceError = createCustomError('ReplaceError');

/**
 * Describes a conflict. Only if there is a single conflicting alarm can it be replaced. The
 * question then names the days on which that alarm rings, because the new one may ring on fewer.
 */
export function describeConflict(
  conflicts: readonly DeviceAlarm[],
  own: AdditionalErrorProperties,
): AlarmErrorProperties {
  log.debug(`conflictingAlarms: ${JSON.stringify(conflicts)}`);
  const [conflict, ...others] = conflicts;
  return conflict && others.length === 0
    ? { errorType: ErrorType.ScheduledTimeConflictWithReplace, ...getErrorPropertiesOf(conflict) }
    : { errorType: ErrorType.ScheduledTimeConflictNoReplace, ...own };
}

/** The single conflicting alarm that can be replaced, by the service's present list. */
export async function findAlarmToReplace(
  registration: AlarmsRegistration,
  endpoint: Endpoint,
  findConflicts: (alarms: readonly DeviceAlarm[]) => DeviceAlarm[],
): Promise<DeviceAlarm> {
  await operationsOf(registration).getDeviceAlarms(endpoint);
  const conflicts = findConflicts(getAlarmsFromStore(registration, endpoint));
  const [conflict] = conflicts;
  if (!conflict || conflicts.length > 1) {
    const count = conflicts.length;
    throw new ReplaceError(`Replace only allowed with 1 conflict, but ${count} were found.`);
  }
  return conflict;
}
