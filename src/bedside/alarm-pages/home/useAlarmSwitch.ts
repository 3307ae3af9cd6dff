import { useEffect, useRef, useState } from 'react';

import {
  describeAlarmError,
  describeConflict,
  findAlarmToReplace,
  showAlarmActionToast,
  toErrorProperties,
  type AlarmErrorProperties,
  getErrorPropertiesOf,
} from '#bedside/alarm-form';
import {
  ErrorType,
  findAlarm,
  getAlarmsFromStore,
  getConflictingAlarms,
  operationsOf,
  toConfiguration,
  useAlarmsRegistration,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';
import { AnswerDroppedError } from '#platform/authentication';
import { toastApi } from '#ui/toasts';

interface Failure {
  alarm: DeviceAlarm;
  properties: AlarmErrorProperties;
}

/**
 * Switches the alarms of a device on and off. A switch moves once the service has accepted that.
 */
export function useAlarmSwitch(endpoint: Endpoint) {
  const registration = useAlarmsRegistration();
  const operations = operationsOf(registration);
  const [waiting, setWaiting] = useState<readonly string[]>([]);
  const [failure, setFailure] = useState<Failure>();
  const [isFailureShown, setIsFailureShown] = useState(false);

  // People who left the page while the switch was waiting need a message if it didn't move.
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => void (isLeft.current = true);
  }, []);

  const findNewest = (alarm: DeviceAlarm): DeviceAlarm =>
    findAlarm(registration, endpoint, alarm.alarmToken) ?? alarm;

  function show(alarm: DeviceAlarm, properties: AlarmErrorProperties): void {
    setFailure({ alarm, properties });
    setIsFailureShown(true);
  }

  async function tell(alarm: DeviceAlarm, error: unknown): Promise<void> {
    if (error instanceof AnswerDroppedError) return;
    const own = getErrorPropertiesOf(alarm);
    const properties = toErrorProperties(error, own);
    if (isLeft.current) {
      const text = describeAlarmError(properties);
      const toastID = 'alarm_switch_error_toast';
      return toastApi.showToast({ toastCategory: 'sleep', toastType: 'error', toastID, text });
    }
    if (properties.errorType !== ErrorType.ScheduledTimeConflict) return show(alarm, properties);

    await operations.getDeviceAlarms(endpoint).catch(() => {});
    const alarms = getAlarmsFromStore(registration, endpoint);
    show(alarm, describeConflict(getConflictingAlarms(findNewest(alarm), alarms), own));
  }

  async function attempt(alarm: DeviceAlarm, act: () => Promise<void>): Promise<void> {
    const { alarmToken } = alarm;
    setIsFailureShown(false);
    setWaiting((tokens) => [...tokens, alarmToken]);
    try {
      await act();
    } catch (error) {
      await tell(alarm, error);
    } finally {
      setWaiting((tokens) => tokens.filter((token) => token !== alarmToken));
    }
  }

  async function replaceConflicting({ alarm, properties }: Failure): Promise<void> {
    const conflicting = await findAlarmToReplace(registration, endpoint, (alarms) =>
      getConflictingAlarms(findNewest(alarm), alarms),
    );
    const question = describeConflict([conflicting], properties);
    if (question.schedule !== properties.schedule) return show(alarm, question);

    const newest = findNewest(alarm);
    await operations.replaceWithUpdatedAlarmConfigThunk(
      endpoint,
      conflicting,
      newest.alarmToken,
      toConfiguration(newest),
    );
    showAlarmActionToast('update', newest.trigger.timeAndDateInTZ);
  }

  return {
    isWaiting: (alarmToken: string) => waiting.includes(alarmToken),
    switchAlarm: (alarm: DeviceAlarm, isOn: boolean) =>
      void attempt(alarm, () =>
        operations.updateDeviceAlarmStatus(endpoint, alarm.alarmToken, isOn),
      ),
    errorProperties: failure?.properties,
    isFailureShown,
    closeFailure: () => setIsFailureShown(false),
    replace: () => failure && void attempt(failure.alarm, () => replaceConflicting(failure)),
  };
}
