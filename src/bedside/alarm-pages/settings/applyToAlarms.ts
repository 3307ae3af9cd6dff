import {
  ExtensionNotKeptError,
  findSound,
  getErrorType,
  getShownTime,
  showAlarmSettingsConfirmationErrorToast,
  storePastDisabledAlarmsForUpdateWithExtension,
} from '#bedside/alarm-form';
import {
  ErrorType,
  getAlarmsFromStore,
  isAlarmOn,
  isExtensionEnabled,
  mapAlarmsApiErrorToErrorType,
  operationsOf,
  toConfiguration,
  withExtension,
  type AlarmsRegistration,
  type DeviceAlarm,
  type Endpoint,
  type PendingExtension,
} from '#bedside/alarms';
import { createPersonCheck } from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';
import { formatTime } from '#ui/strings';

/** Changes take turns. Two defaults that change the same alarm at once would undo each other. */
const inTurn = createSerialQueue();

/** Whether the alarm needs the extension: without its light, a silent alarm would wake nobody. */
const isNeeded = ({ assets }: DeviceAlarm, { name, enablement }: PendingExtension) =>
  name === 'WAKE_UP_LIGHTS' && enablement === 'DISABLED' && !findSound(assets);

/**
 * Applies a changed default to a device's existing alarms: at once to those that are on, and to the
 * others when they are switched on. A toast names those that didn't get it. It only rejects when
 * the person has changed.
 */
export function applyToAlarms(
  registration: AlarmsRegistration,
  endpoint: Endpoint,
  extension: PendingExtension,
): Promise<void> {
  const { name, enablement } = extension;
  const isOn = enablement === 'ENABLED';
  const operations = operationsOf(registration);
  const ensureSamePerson = createPersonCheck();

  /** Changes one alarm. Answers its time if that failed. */
  async function change(alarm: DeviceAlarm): Promise<readonly string[]> {
    const configuration = toConfiguration(withExtension(alarm, name, enablement));
    try {
      await operations.updateDeviceAlarmConfiguration(endpoint, alarm.alarmToken, configuration);
      return [];
    } catch (error) {
      const isGone = mapAlarmsApiErrorToErrorType(error) === ErrorType.AlarmNotFound;
      return isGone ? [] : [formatTime(getShownTime(alarm))];
    }
  }

  async function keepForLater(alarms: readonly DeviceAlarm[]): Promise<readonly string[]> {
    try {
      await storePastDisabledAlarmsForUpdateWithExtension(endpoint, alarms, extension);
      return [];
    } catch (error) {
      if (error instanceof ExtensionNotKeptError) return error.alarmTimes;
      throw error;
    }
  }

  return inTurn(async () => {
    // The voice assistant may have changed the alarms. If this request fails, the changes below
    // fail, too.
    await operations.getDeviceAlarms(endpoint).catch(() => {});
    ensureSamePerson();
    const alarms = getAlarmsFromStore(registration, endpoint).filter(
      (alarm) => !isNeeded(alarm, extension),
    );
    const different = alarms.filter(
      (alarm) => isAlarmOn(alarm) && isExtensionEnabled(alarm, name) !== isOn,
    );

    const missed = (await Promise.all([keepForLater(alarms), ...different.map(change)])).flat();
    ensureSamePerson();
    if (missed.length === 0) return;
    const operation = isOn ? 'addToFutureAlarms' : 'removeFromFutureAlarms';
    const times = [...new Set(missed)].join(', ');
    showAlarmSettingsConfirmationErrorToast(name, getErrorType(operation, missed.length), times);
  });
}
