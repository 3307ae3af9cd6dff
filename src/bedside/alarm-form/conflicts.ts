import {
  ErrorType,
  getAlarmsFromStore,
  getConflictingAlarms,
  getConflictingAlarmsForConfig,
  operationsOf,
  type AlarmsRegistration,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';
import type { AlarmConfiguration } from '#bedside/contract';
import { createCustomError, createLogger, describeError } from '#platform/utilities';

const log = createLogger('alarm-modal-common');

const ReplaceError = createCustomError('ReplaceError');

/** Only one alarm can be replaced by another. */
function refine(conflicts: readonly DeviceAlarm[]): ErrorType {
  log.debug(`conflictingAlarms: ${JSON.stringify(conflicts)}`);
  return conflicts.length === 1
    ? ErrorType.ScheduledTimeConflictWithReplace
    : ErrorType.ScheduledTimeConflictNoReplace;
}

/** Whether the conflict of an alarm that is yet to be saved can be settled by replacing the other one. */
export const convertToSpecificScheduleConflictErrorTypeForConfig = (
  registration: AlarmsRegistration,
  endpoint: Endpoint,
  configuration: AlarmConfiguration,
  edited?: DeviceAlarm,
): ErrorType =>
  refine(
    getConflictingAlarmsForConfig(
      configuration,
      getAlarmsFromStore(registration, endpoint),
      edited,
    ),
  );

/** The same for a stored alarm. */
export const convertToSpecificScheduleConflictErrorTypeForAlarm = (
  registration: AlarmsRegistration,
  endpoint: Endpoint,
  alarm: DeviceAlarm,
): ErrorType => refine(getConflictingAlarms(alarm, getAlarmsFromStore(registration, endpoint)));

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

/**
 * An alarm that is off takes the place of one that is on, which becomes it in a single change. So one
 * of them rings, whatever happens.
 */
export async function takePlaceOf(
  registration: AlarmsRegistration,
  endpoint: Endpoint,
  conflicting: DeviceAlarm,
  { alarmToken }: DeviceAlarm,
  configuration: AlarmConfiguration,
): Promise<void> {
  const operations = operationsOf(registration);
  await operations.replaceWithNewAlarm(endpoint, conflicting, configuration);
  await operations
    .deleteDeviceAlarm(endpoint, alarmToken)
    .catch((error: unknown) =>
      log.warn(`A replaced alarm is still there, but off: ${describeError(error)}`),
    );
}
