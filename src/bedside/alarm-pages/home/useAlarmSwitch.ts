import { useEffect, useRef, useState } from 'react';

import {
  convertToSpecificScheduleConflictErrorTypeForAlarm,
  describeAlarmError,
  findAlarmToReplace,
  showAlarmActionToast,
  takePlaceOf,
  type AlarmErrorProperties,
  getAdditionalErrorProperties,
  getShownTime,
} from '#bedside/alarm-form';
import {
  ErrorType,
  getAlarmsFromStore,
  getConflictingAlarms,
  mapAlarmsApiErrorToErrorType,
  operationsOf,
  toConfiguration,
  useAlarmsRegistration,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';
import { PersonChangedError } from '#platform/authentication';
import { toastApi } from '#ui/toasts';

interface Failure {
  alarm: DeviceAlarm;
  errorType: ErrorType;
}

const describeFailure = ({ alarm, errorType }: Failure): AlarmErrorProperties => ({
  errorType,
  ...getAdditionalErrorProperties(getShownTime(alarm), alarm.trigger.recurrence),
});

/** Switches the alarms of a device on and off. A switch moves once the service has said yes. */
export function useAlarmSwitch(endpoint: Endpoint) {
  const registration = useAlarmsRegistration();
  const operations = operationsOf(registration);
  const [waiting, setWaiting] = useState<readonly string[]>([]);
  const [failure, setFailure] = useState<Failure>();
  const [isFailureShown, setIsFailureShown] = useState(false);

  // Who has left the page has seen the switch wait, and must hear that it didn't move.
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => void (isLeft.current = true);
  }, []);

  /** As the last list has it. */
  const findNewest = (alarm: DeviceAlarm): DeviceAlarm =>
    getAlarmsFromStore(registration, endpoint).find(
      ({ alarmToken }) => alarmToken === alarm.alarmToken,
    ) ?? alarm;

  async function tell(alarm: DeviceAlarm, error: unknown): Promise<void> {
    if (error instanceof PersonChangedError) return;
    let errorType = mapAlarmsApiErrorToErrorType(error);
    if (isLeft.current) {
      const text = describeAlarmError(describeFailure({ alarm, errorType }));
      const toastID = 'alarm_switch_error_toast';
      return toastApi.showToast({ toastCategory: 'sleep', toastType: 'error', toastID, text });
    }
    if (errorType === ErrorType.ScheduledTimeConflict) {
      await operations.getDeviceAlarms(endpoint).catch(() => {});
      errorType = convertToSpecificScheduleConflictErrorTypeForAlarm(
        registration,
        endpoint,
        findNewest(alarm),
      );
    }
    setFailure({ alarm, errorType });
    setIsFailureShown(true);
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

  async function replaceConflicting(alarm: DeviceAlarm): Promise<void> {
    const conflicting = await findAlarmToReplace(registration, endpoint, (alarms) =>
      getConflictingAlarms(findNewest(alarm), alarms),
    );
    const newest = findNewest(alarm);
    await takePlaceOf(registration, endpoint, conflicting, newest, toConfiguration(newest));
    showAlarmActionToast('update', newest.trigger.timeAndDateInTZ);
  }

  return {
    isWaiting: (alarmToken: string) => waiting.includes(alarmToken),
    switchAlarm: (alarm: DeviceAlarm, isOn: boolean) =>
      void attempt(alarm, () =>
        operations.updateDeviceAlarmStatus(endpoint, alarm.alarmToken, isOn),
      ),
    errorProperties: failure && describeFailure(failure),
    isFailureShown,
    closeFailure: () => setIsFailureShown(false),
    replace: () => failure && void attempt(failure.alarm, () => replaceConflicting(failure.alarm)),
  };
}
