import {
  type AlarmsRegistration,
  type DeviceAlarm,
  deviceAlarmsActionCreators as actions,
} from '#bedside/alarm-state';
import { dispatch } from '#core/store';
import { AnswerDroppedError } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import type { Endpoint } from '../model/Endpoint';
import { servicesOf } from '../services';
import { getNextSuchTime, isOver } from '../times/alarmTimes';
import { toConfiguration, toTrigger, withExtension } from '../times/configuration';
import type { AlarmOperations } from './AlarmOperations';
import { createDeviceAnswers } from './createDeviceAnswers';
import { log } from './log';
import {
  clearPendingExtension,
  readPending,
  readPendingOf,
  showPending,
} from './pendingExtensions';
import { findAlarm, isListKnown } from './readers';
import { recallDevices } from './recallDevices';

export interface AlarmChanges extends Pick<
  AlarmOperations,
  | 'getDeviceAlarms'
  | 'createDeviceAlarm'
  | 'updateDeviceAlarmConfiguration'
  | 'updateDeviceAlarmStatus'
  | 'deleteDeviceAlarm'
> {
  /** As it is: what waits for it, or a time that has gone, changes nothing. */
  switchDeviceAlarm(endpoint: Endpoint, alarmToken: string, isOn: boolean): Promise<void>;
}

/** Both registrations show the same lists. */
const answers = createDeviceAnswers();

/** The change has been made by then, so a failure leaves an entry and nothing worse. */
function forgetPending(endpoint: Endpoint, alarmToken: string): void {
  clearPendingExtension(endpoint, [alarmToken]).catch((error: unknown) =>
    log.warn(`What waited for a changed alarm is still there: ${describeError(error)}`),
  );
}

/** What has to be saved before the alarm can ring again. Nothing if it can as it is. */
async function findDueConfiguration(endpoint: Endpoint, alarm: DeviceAlarm) {
  const pending = await readPendingOf(endpoint, alarm.alarmToken);
  if (pending.length === 0 && !isOver(alarm)) return undefined;

  const configuration = toConfiguration(alarm);
  const trigger = isOver(alarm)
    ? toTrigger({ dateTime: getNextSuchTime(alarm.trigger.timeAndDateInTZ) })
    : configuration.trigger;
  return pending.reduce(
    (changed, { name, enablement }) => withExtension(changed, name, enablement),
    { ...configuration, trigger },
  );
}

export function createAlarmChanges(registration: AlarmsRegistration): AlarmChanges {
  const { alarmApi } = servicesOf(registration);

  const getDeviceAlarms: AlarmChanges['getDeviceAlarms'] = async (endpoint) => {
    await answers.load(
      endpoint,
      () => recallDevices().then(() => alarmApi.getAlarms(endpoint)),
      (alarms) => dispatch(actions.overwriteDeviceAlarms(endpoint.endpointId, alarms)),
    );
    showPending(endpoint, await readPending(endpoint));
  };

  function readAgain(endpoint: Endpoint): void {
    getDeviceAlarms(endpoint).catch((error: unknown) => {
      if (error instanceof AnswerDroppedError) return;
      log.warn(`The list after a change is unknown: ${describeError(error)}`);
    });
  }

  async function change<Answer>(
    endpoint: Endpoint,
    make: () => Promise<Answer>,
    keep: (answer: Answer) => void,
  ): Promise<Answer> {
    try {
      const answer = await answers.change(endpoint, make, keep);
      // One alarm of an unknown list can't be shown alone.
      if (!isListKnown(registration, endpoint)) readAgain(endpoint);
      return answer;
    } catch (failure) {
      // Nobody knows what the service holds now.
      readAgain(endpoint);
      throw failure;
    }
  }

  const keepChanged =
    ({ endpointId }: Endpoint) =>
    (alarm: DeviceAlarm) =>
      dispatch(actions.overwriteDeviceAlarm(endpointId, alarm));

  const updateDeviceAlarmConfiguration: AlarmChanges['updateDeviceAlarmConfiguration'] = async (
    endpoint,
    alarmToken,
    configuration,
  ) => {
    const make = () => alarmApi.updateAlarmConfiguration(alarmToken, configuration);
    const alarm = await change(endpoint, make, keepChanged(endpoint));
    forgetPending(endpoint, alarmToken);
    return alarm;
  };

  const switchDeviceAlarm: AlarmChanges['switchDeviceAlarm'] = async (
    endpoint,
    alarmToken,
    isOn,
  ) => {
    const make = () => alarmApi.updateAlarmStatus(alarmToken, isOn);
    await change(endpoint, make, keepChanged(endpoint));
  };

  return {
    getDeviceAlarms,
    switchDeviceAlarm,
    updateDeviceAlarmConfiguration,

    createDeviceAlarm: (endpoint, configuration) =>
      change(
        endpoint,
        () => alarmApi.createAlarm({ endpointId: endpoint.endpointId, ...configuration }),
        (alarm) => dispatch(actions.addDeviceAlarm(endpoint.endpointId, alarm)),
      ),

    async updateDeviceAlarmStatus(endpoint, alarmToken, isOn) {
      const findDue = async () => {
        const alarm = findAlarm(registration, endpoint, alarmToken);
        return alarm && findDueConfiguration(endpoint, alarm);
      };
      if (isOn && (await findDue())) {
        // The voice assistant may have changed it meanwhile.
        await getDeviceAlarms(endpoint);
        const due = await findDue();
        if (due) await updateDeviceAlarmConfiguration(endpoint, alarmToken, due);
      }
      await switchDeviceAlarm(endpoint, alarmToken, isOn);
    },

    async deleteDeviceAlarm(endpoint, alarmToken) {
      await change(
        endpoint,
        () => alarmApi.deleteAlarm(alarmToken),
        () => dispatch(actions.removeDeviceAlarm(endpoint.endpointId, alarmToken)),
      );
      forgetPending(endpoint, alarmToken);
    },
  };
}
