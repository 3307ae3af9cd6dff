// The single alarm that a set-up creates. It stays the same one when the set-up is restarted, or
// when the person goes back and chooses another time.

import * as v from 'valibot';

import {
  Configuration,
  defaultAlarmsSettingsConfiguration,
  getAlarmsFromStore,
  isMadeFrom,
  operationsOf,
  registrations,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';
import type { AlarmConfiguration } from '#bedside/contract';
import { createPersonRecord } from '#platform/authentication';
import { createCustomError, createSerialQueue } from '#platform/utilities';

const registration = registrations.orvelDeviceAlarms;
const operations = operationsOf(registration);

const Progress = v.object({
  endpointId: v.string(),
  /** The requested alarm, until it's known whether the service has created it. */
  request: v.optional(Configuration),
  alarmToken: v.optional(v.string()),
});

const record = createPersonRecord('bedside.setUpAlarm', v.nullable(Progress));

/** Changes take turns, because the person may go back and save again before the first answer. */
const inTurn = createSerialQueue();

async function readProgress({ endpointId }: Endpoint) {
  const progress = await record.read();
  return progress?.endpointId === endpointId ? progress : undefined;
}

export const forgetFirstAlarm = (): Promise<void> => record.write(null);

/**
 * Gives the device its first defaults. This only happens once, because the person may change them
 * on the page.
 */
export async function setFirstDefaults(endpoint: Endpoint): Promise<void> {
  const isDone = await inTurn(async () => {
    if (await readProgress(endpoint)) return true;
    await record.write({ endpointId: endpoint.endpointId });
    return false;
  });
  if (isDone) return;
  const { smartAlarmToggle, wakeLightToggle } = defaultAlarmsSettingsConfiguration;
  await operations.updateDeviceDefaultSettingsWithFirstAlarmValues(
    endpoint,
    smartAlarmToggle,
    wakeLightToggle,
  );
}

async function findMade(endpoint: Endpoint): Promise<DeviceAlarm | undefined> {
  const { alarmToken, request } = (await readProgress(endpoint)) ?? {};
  if (!alarmToken && !request) return undefined;

  await operations.getDeviceAlarms(endpoint);
  return getAlarmsFromStore(registration, endpoint).find((alarm) =>
    alarmToken ? alarm.alarmToken === alarmToken : request && isMadeFrom(alarm, request),
  );
}

async function save(endpoint: Endpoint, configuration: AlarmConfiguration): Promise<DeviceAlarm> {
  const { endpointId } = endpoint;
  const made = await findMade(endpoint);
  if (made && isMadeFrom(made, configuration)) return made;
  if (made) {
    await record.write({ endpointId, alarmToken: made.alarmToken });
    return operations.updateDeviceAlarmConfiguration(endpoint, made.alarmToken, configuration);
  }

  await record.write({ endpointId, request: configuration });
  const alarm = await operations.createDeviceAlarm(endpoint, configuration);
  await record.write({ endpointId, alarmToken: alarm.alarmToken });
  return alarm;
}

export const saveFirstAlarm = (
  endpoint: Endpoint,
  configuration: AlarmConfiguration,
): Promise<void> =>
  inTurn(async () => {
    const { alarmToken, status } = await save(endpoint, configuration);
    if (status !== 'ON') await operations.updateDeviceAlarmStatus(endpoint, alarmToken, true);
  });

/** The person doesn't want the alarm, but it's on and can't be switched off. */
export const StillOnError = createCustomError('StillOnError');

/** Saves the alarm switched off. If that isn't possible, it's deleted. */
export const saveFirstAlarmOff = (
  endpoint: Endpoint,
  configuration: AlarmConfiguration,
): Promise<void> =>
  inTurn(async () => {
    const { alarmToken, status } = await save(endpoint, configuration);
    if (status === 'OFF') return;
    try {
      await operations.updateDeviceAlarmStatus(endpoint, alarmToken, false);
    } catch (failure) {
      await operations.deleteDeviceAlarm(endpoint, alarmToken).catch((cause: unknown) => {
        throw new StillOnError('The first alarm is still on.', cause);
      });
      throw failure;
    }
  });
