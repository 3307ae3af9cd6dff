import {
  type AlarmsRegistration,
  type DeviceAlarm,
  deviceAlarmsActionCreators as actions,
} from '#bedside/alarm-state';
import { dispatch } from '#core/store';
import { AnswerDroppedError } from '#platform/authentication';
import { describeError, networkStatusSubject } from '#platform/utilities';

import type { Endpoint } from '../model/Endpoint';
import { servicesOf } from '../services';
import { isMadeFrom } from '../services/alarms/isMadeFrom';
import { AlarmsApiError } from '../services/errors';
import { getNextSuchTime, isOver } from '../times/alarmTimes';
import { toConfiguration, toTrigger, withExtension } from '../times/configuration';
import type { AlarmOperations } from './AlarmOperations';
import { createDeviceAnswers } from './createDeviceAnswers';
import { UnsettledChangeError } from './errors';
import { log } from './log';
import {
  clearPendingExtension,
  readPending,
  readPendingOf,
  showPending,
} from './pendingExtensions';
import { findAlarm, getAlarmsFromStore, isListKnown } from './readers';
import { recallDevices } from './recallDevices';

export interface AlarmChanges extends Pick<
  AlarmOperations,
  | 'getDeviceAlarms'
  | 'createDeviceAlarm'
  | 'updateDeviceAlarmConfiguration'
  | 'updateDeviceAlarmStatus'
  | 'deleteDeviceAlarm'
> {
  /** Switches an alarm without sending any waiting change, or moving its time. */
  switchDeviceAlarm(endpoint: Endpoint, alarmToken: string, isOn: boolean): Promise<void>;
}

/** The services' answers. Both registrations show the same lists. */
const answers = createDeviceAnswers();

/** Why the device's newest list couldn't be loaded. */
export const listFailureOf = answers.failureOf;

/** New alarms that the service may or may not have created. */
const unsettled = new Set<string>();

interface Change<Answer> {
  make: () => Promise<Answer>;
  keep: (answer: Answer) => void;
  /** Finds the change's result in the newest list. Undefined if it wasn't made. */
  findMade: (alarms: readonly DeviceAlarm[]) => Answer | undefined;
  /**
   * Whether this is a repeated attempt. An earlier one may have succeeded, and caused this one's
   * refusal.
   */
  isRepeated?: boolean;
}

/** Whether the service has refused, and so has done nothing. */
const isRefused = (error: unknown) =>
  error instanceof AlarmsApiError &&
  error.errorMessageCode !== undefined &&
  error.errorMessageCode !== 'INTERNAL_SERVER_ERROR';

/** Finds the alarm, and throws if it has been deleted meanwhile. */
export function requireAlarm(alarms: readonly DeviceAlarm[], alarmToken: string): DeviceAlarm {
  const alarm = alarms.find((one) => one.alarmToken === alarmToken);
  if (!alarm) throw new AlarmsApiError('The alarm has been deleted.', 'NOT_FOUND');
  return alarm;
}

/**
 * Forgets the changes that waited for an alarm. They have been made, so a failure only leaves an
 * entry behind.
 */
function forgetPending(endpoint: Endpoint, alarmToken: string): void {
  clearPendingExtension(endpoint, [alarmToken]).catch((error: unknown) =>
    log.warn(`What waited for a changed alarm is still there: ${describeError(error)}`),
  );
}

/** The configuration to save before the alarm can ring again. Undefined if it can ring as it is. */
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

  /** Makes a change. If there is no answer, the newest list shows whether it was made. */
  async function change<Answer>(
    endpoint: Endpoint,
    { make, keep, findMade, isRepeated = false }: Change<Answer>,
  ): Promise<Answer> {
    const wasOffline = networkStatusSubject.value?.isInternetReachable === false;
    try {
      const answer = await answers.change(endpoint, make, keep);
      // The whole list is needed if it was unknown, or if its last load has failed.
      const hasListFailed = listFailureOf(endpoint).value !== undefined;
      if (hasListFailed || !isListKnown(registration, endpoint)) readAgain(endpoint);
      return answer;
    } catch (failure) {
      if (failure instanceof AnswerDroppedError) throw failure;
      if (wasOffline || (isRefused(failure) && !isRepeated)) {
        readAgain(endpoint);
        throw failure;
      }

      log.warn(`Looking what has become of a change: ${describeError(failure)}`);
      await getDeviceAlarms(endpoint).catch((error: unknown) => {
        if (error instanceof AnswerDroppedError) throw error;
        if (failure instanceof AlarmsApiError && !isRefused(failure)) throw failure;
        throw new UnsettledChangeError('Nobody can tell whether the change was made.', failure);
      });
      const made = findMade(getAlarmsFromStore(registration, endpoint));
      if (made === undefined) throw failure;
      return made;
    }
  }

  const updateDeviceAlarmConfiguration: AlarmChanges['updateDeviceAlarmConfiguration'] = async (
    endpoint,
    alarmToken,
    configuration,
  ) => {
    const alarm = await change(endpoint, {
      make: () => alarmApi.updateAlarmConfiguration(alarmToken, configuration),
      keep: (changed) => dispatch(actions.overwriteDeviceAlarm(endpoint.endpointId, changed)),
      findMade(alarms) {
        const found = requireAlarm(alarms, alarmToken);
        return isMadeFrom(found, configuration) ? found : undefined;
      },
    });
    forgetPending(endpoint, alarmToken);
    return alarm;
  };

  const switchDeviceAlarm: AlarmChanges['switchDeviceAlarm'] = async (
    endpoint,
    alarmToken,
    isOn,
  ) => {
    const status = isOn ? 'ON' : 'OFF';
    await change<null>(endpoint, {
      make: () => alarmApi.updateAlarmStatus(alarmToken, isOn).then(() => null),
      keep() {
        const alarms = getAlarmsFromStore(registration, endpoint);
        const alarm = alarms.find((one) => one.alarmToken === alarmToken);
        if (!alarm) return;
        dispatch(actions.overwriteDeviceAlarm(endpoint.endpointId, { ...alarm, status }));
      },
      findMade: (alarms) => (requireAlarm(alarms, alarmToken).status === status ? null : undefined),
    });
  };

  return {
    getDeviceAlarms,
    switchDeviceAlarm,
    updateDeviceAlarmConfiguration,

    async createDeviceAlarm(endpoint, configuration) {
      const { endpointId } = endpoint;
      const request = JSON.stringify([endpointId, configuration]);
      try {
        const alarm = await change(endpoint, {
          make: () => alarmApi.createAlarm({ endpointId, ...configuration }),
          keep: (made) => dispatch(actions.addDeviceAlarm(endpointId, made)),
          findMade: (alarms) =>
            alarms.find((one) => one.status === 'ON' && isMadeFrom(one, configuration)),
          isRepeated: unsettled.has(request),
        });
        unsettled.delete(request);
        return alarm;
      } catch (failure) {
        if (!isRefused(failure)) unsettled.add(request);
        throw failure;
      }
    },

    async updateDeviceAlarmStatus(endpoint, alarmToken, isOn) {
      const findDue = async () => {
        const alarm = findAlarm(registration, endpoint, alarmToken);
        return alarm && findDueConfiguration(endpoint, alarm);
      };
      if (isOn && (await findDue())) {
        // The voice assistant may have changed the alarm meanwhile.
        await getDeviceAlarms(endpoint);
        const due = await findDue();
        if (due) await updateDeviceAlarmConfiguration(endpoint, alarmToken, due);
      }
      await switchDeviceAlarm(endpoint, alarmToken, isOn);
    },

    async deleteDeviceAlarm(endpoint, alarmToken) {
      await change<null>(endpoint, {
        make: () => alarmApi.deleteAlarm(alarmToken).then(() => null),
        keep: () => dispatch(actions.removeDeviceAlarm(endpoint.endpointId, alarmToken)),
        findMade: (alarms) =>
          alarms.some((one) => one.alarmToken === alarmToken) ? undefined : null,
      });
      forgetPending(endpoint, alarmToken);
    },
  };
}
