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
 * How a conflict is told. Only one alarm can be replaced by another, and the question names the days
 * on which that one rings: they may be more than those of the alarm in its place.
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

/** The one alarm that can be replaced, by the list that the service holds now. */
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
