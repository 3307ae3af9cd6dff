// Replaces another alarm with an edited one. An alarm rings at the chosen time at every moment,
// even if a request is refused or the phone dies: the other alarm becomes the edited one in a
// single change, and only then the edited one is deleted. If that fails, the person is told, and
// sees both in the list. Neither is deleted later, because the person may rely on it by then.
//
// The service refuses that change if the edited alarm already has one of the new times, or settings
// that only the voice assistant can make. Two alarms can't have the same minute, so the other one
// then moves aside, and rings about a minute later until the edited one is saved.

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

/** An alarm that has to move back, unless the edited one has its time by then. */
const SteppedAside = v.object({
  deviceSerialNumber: v.string(),
  deviceType: v.string(),
  alarmToken: v.string(),
  minutes: v.number(),
  /** The form of the alarm that moved. If it has changed, the person uses it for something else. */
  form: v.string(),
});

const interrupted = createOutbox({ name: 'bedsideReplacedAlarms', content: SteppedAside });

/** Replacements take turns, so that a running one isn't treated as interrupted. */
const inTurn = createSerialQueue();

const MINUTES_ASIDE = [1, -1, 2, -2, 3, -3];

/** Errors that concern only the other alarm, while the edited one may still get the time. */
const REFUSED_TO_OTHER: readonly (string | undefined)[] = [
  'TRIGGER_SCHEDULED_TIME_CONFLICT',
  'UNSUPPORTED_TRIGGER_RECURRENCE',
  'INVALID_ASSET_TYPE',
  'INVALID_ASSET_ID',
];

/**
 * Errors after which another attempt can't help: the alarm is gone, its time has passed, or yet
 * another one has it.
 */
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

/** Finds a free time close to the alarm's own, on the same days. */
function findMinutesAside(alarm: DeviceAlarm, alarms: readonly DeviceAlarm[]): number | undefined {
  const { timeAndDateInTZ: time } = alarm.trigger;
  return MINUTES_ASIDE.find(
    (minutes) =>
      time.plus({ minutes }).hasSame(time, 'day') &&
      getConflictingAlarmsForConfig(moveBy(minutes, alarm), alarms).length === 0,
  );
}

/**
 * Finishes replacements that a failure or a restart has interrupted. Answers whether something is
 * left.
 */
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

/** Replaces one alarm with another. Call `settleReplacements` afterwards, even after a failure. */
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
