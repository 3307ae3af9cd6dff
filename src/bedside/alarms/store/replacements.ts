// An edited alarm takes the place of another one. At each moment an alarm rings at the chosen time,
// though a call is refused or the phone dies: the other alarm becomes the edited one in a single change,
// and only then the edited one is deleted. Where that fails the person hears of it, and sees both in the
// list. Nothing is deleted later: by then, they may rely on it.
//
// The service refuses that change where the edited alarm has one of the new times already, or what only
// the voice assistant can give an alarm. Two can't have the same minute, so the other one then steps
// aside, and rings a minute or so later until the edited one is saved.

import * as v from 'valibot';

import type { AlarmsRegistration, DeviceAlarm } from '#bedside/alarm-state';
import type { AlarmConfiguration } from '#bedside/contract';
import { createOutbox } from '#platform/outbox';
import { createSerialQueue, describeError } from '#platform/utilities';

import { Endpoint } from '../model/Endpoint';
import { describeForm, describeFormOf } from '../services/alarms/isMadeFrom';
import { AlarmsApiError, ErrorType, mapAlarmsApiErrorToErrorType } from '../services/errors';
import { scheduleOf } from '../times/alarmTimes';
import { toConfiguration, toTrigger } from '../times/configuration';
import { getConflictingAlarmsForConfig } from '../times/conflicts';
import { requireAlarm, type AlarmChanges } from './createAlarmChanges';
import { log } from './log';
import { getAlarmsFromStore } from './readers';

/** An alarm that moves back, unless the edited one has its time by then. */
const SteppedAside = v.object({
  deviceSerialNumber: v.string(),
  deviceType: v.string(),
  alarmToken: v.string(),
  minutes: v.number(),
  /** In any other, the person has found another use for it. */
  form: v.string(),
});

const interrupted = createOutbox({ name: 'bedsideReplacedAlarms', content: SteppedAside });

/** What is under way must not be taken for interrupted. */
const inTurn = createSerialQueue();

const MINUTES_ASIDE = [1, -1, 2, -2, 3, -3];

/** The other alarm can't have it, but the edited one may. */
const REFUSED_TO_OTHER: readonly (string | undefined)[] = [
  'TRIGGER_SCHEDULED_TIME_CONFLICT',
  'UNSUPPORTED_TRIGGER_RECURRENCE',
  'INVALID_ASSET_TYPE',
  'INVALID_ASSET_ID',
];

/** Another try can't help: the alarm is gone, its time has passed, or yet another one has it. */
const FINAL: readonly ErrorType[] = [
  ErrorType.AlarmNotFound,
  ErrorType.ScheduledTimeInPast,
  ErrorType.ScheduledTimeConflict,
];

function moveBy(minutes: number, alarm: DeviceAlarm): AlarmConfiguration {
  const schedule = scheduleOf(alarm);
  const dateTime = schedule.dateTime.plus({ minutes });
  return { ...toConfiguration(alarm), trigger: toTrigger({ ...schedule, dateTime }) };
}

/** On the same days, at a time that no alarm has. */
function findMinutesAside(alarm: DeviceAlarm, alarms: readonly DeviceAlarm[]): number | undefined {
  const { timeAndDateInTZ: time } = alarm.trigger;
  return MINUTES_ASIDE.find(
    (minutes) =>
      time.plus({ minutes }).hasSame(time, 'day') &&
      getConflictingAlarmsForConfig(moveBy(minutes, alarm), alarms).length === 0,
  );
}

/** Brings to an end what a failure or a restart has interrupted. Answers whether something is left. */
export const settleReplacements = (
  registration: AlarmsRegistration,
  changes: AlarmChanges,
): Promise<boolean> =>
  inTurn(async () => {
    const { waiting } = await interrupted.send(async ({ content }) => {
      const endpoint = new Endpoint(content.deviceSerialNumber, content.deviceType);
      try {
        const { alarmToken, minutes, form } = content;
        await changes.getDeviceAlarms(endpoint);
        const alarm = requireAlarm(getAlarmsFromStore(registration, endpoint), alarmToken);
        if (describeFormOf(alarm) !== form) return undefined;
        const before = moveBy(-minutes, alarm);
        await changes.updateDeviceAlarmConfiguration(endpoint, alarmToken, before);
      } catch (error) {
        if (FINAL.includes(mapAlarmsApiErrorToErrorType(error))) return undefined;
        log.warn(`A replaced alarm waits: ${describeError(error)}`);
        return 'keep';
      }
      return undefined;
    });
    return waiting > 0;
  });

/** Whatever comes of it, `settleReplacements` has to follow. */
export const replaceAlarm = (
  registration: AlarmsRegistration,
  changes: AlarmChanges,
  endpoint: Endpoint,
  { replacedToken, editedToken }: Record<'replacedToken' | 'editedToken', string>,
  configuration: AlarmConfiguration,
): Promise<void> =>
  inTurn(async () => {
    const alarms = getAlarmsFromStore(registration, endpoint);
    const edited = requireAlarm(alarms, editedToken);
    try {
      await changes.updateDeviceAlarmConfiguration(endpoint, replacedToken, configuration);
      return await changes.deleteDeviceAlarm(endpoint, editedToken);
    } catch (error) {
      const code = error instanceof AlarmsApiError ? error.errorMessageCode : undefined;
      if (!REFUSED_TO_OTHER.includes(code)) throw error;
    }

    const replaced = requireAlarm(alarms, replacedToken);
    const minutes = findMinutesAside(replaced, alarms) ?? 1;
    const besides = moveBy(minutes, replaced);
    const { deviceSerialNumber, deviceType } = endpoint;
    const aside = { alarmToken: replacedToken, minutes, form: describeForm(besides) };
    await interrupted.add({ deviceSerialNumber, deviceType, ...aside });
    await changes.updateDeviceAlarmConfiguration(endpoint, replacedToken, besides);
    await changes.updateDeviceAlarmConfiguration(endpoint, editedToken, configuration);
    if (edited.status === 'OFF') await changes.switchDeviceAlarm(endpoint, editedToken, true);
    await changes.deleteDeviceAlarm(endpoint, replacedToken);
  });
