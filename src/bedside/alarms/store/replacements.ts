// An edited alarm takes the place of another one. At each moment an alarm rings at the chosen time,
// though a call is refused or the phone dies: the other alarm becomes the edited one in a single change,
// and only then the edited one is deleted.
//
// The service refuses that change where the edited alarm has one of the new times already, or what only
// the voice assistant can give an alarm. Two can't have the same minute, so the other one then steps
// aside, rings a minute or so later, and is deleted once the edited one is saved.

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

/** An alarm that is to go. */
const Spare = v.object({
  deviceSerialNumber: v.string(),
  deviceType: v.string(),
  alarmToken: v.string(),
  /** In any other, the person has found another use for it. */
  form: v.string(),
  /** It goes only if the edited alarm has its time, and else moves back there. */
  aside: v.optional(v.object({ minutes: v.number(), editedToken: v.string() })),
});
type Spare = v.InferOutput<typeof Spare>;

const spares = createOutbox({ name: 'bedsideReplacedAlarms', content: Spare });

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

async function settle(
  registration: AlarmsRegistration,
  changes: AlarmChanges,
  { deviceSerialNumber, deviceType, alarmToken, form, aside }: Spare,
): Promise<void> {
  const endpoint = new Endpoint(deviceSerialNumber, deviceType);
  await changes.getDeviceAlarms(endpoint);
  const alarms = getAlarmsFromStore(registration, endpoint);
  const spare = requireAlarm(alarms, alarmToken);
  if (describeFormOf(spare) !== form) return;

  if (aside) {
    const before = moveBy(-aside.minutes, spare);
    const inTheWay = getConflictingAlarmsForConfig(before, alarms);
    if (!inTheWay.some((alarm) => alarm.alarmToken === aside.editedToken)) {
      await changes.updateDeviceAlarmConfiguration(endpoint, alarmToken, before);
      return;
    }
  }
  await changes.deleteDeviceAlarm(endpoint, alarmToken);
}

/** Brings to an end what a failure or a restart has interrupted. Answers whether something is left. */
export const settleReplacements = (
  registration: AlarmsRegistration,
  changes: AlarmChanges,
): Promise<boolean> =>
  inTurn(async () => {
    const { waiting } = await spares.send(async ({ content }) => {
      try {
        return await settle(registration, changes, content);
      } catch (error) {
        if (FINAL.includes(mapAlarmsApiErrorToErrorType(error))) return undefined;
        log.warn(`A replaced alarm waits: ${describeError(error)}`);
        return 'keep';
      }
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
    const { deviceSerialNumber, deviceType } = endpoint;
    const device = { deviceSerialNumber, deviceType };
    const alarms = getAlarmsFromStore(registration, endpoint);
    const edited = requireAlarm(alarms, editedToken);
    try {
      await changes.updateDeviceAlarmConfiguration(endpoint, replacedToken, configuration);
      await spares.add({ ...device, alarmToken: editedToken, form: describeFormOf(edited) });
      return;
    } catch (error) {
      const code = error instanceof AlarmsApiError ? error.errorMessageCode : undefined;
      if (!REFUSED_TO_OTHER.includes(code)) throw error;
    }

    const replaced = requireAlarm(alarms, replacedToken);
    const minutes = findMinutesAside(replaced, alarms) ?? 1;
    const besides = moveBy(minutes, replaced);
    const form = describeForm(besides);
    const aside = { minutes, editedToken };
    await spares.add({ ...device, alarmToken: replacedToken, form, aside });
    await changes.updateDeviceAlarmConfiguration(endpoint, replacedToken, besides);
    await changes.updateDeviceAlarmConfiguration(endpoint, editedToken, configuration);
    if (edited.status === 'OFF') await changes.switchDeviceAlarm(endpoint, editedToken, true);
  });
