// The one alarm that a set-up makes, also when it is stopped and started again, or when the person
// goes back and chooses another time.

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
  /** What the service was asked for, while nobody knows whether it has heard. */
  request: v.optional(Configuration),
  alarmToken: v.optional(v.string()),
});

const record = createPersonRecord('bedside.setUpAlarm', v.nullable(Progress));

/** The person may go back, and save again, while the first answer is on its way. */
const inTurn = createSerialQueue();

async function readProgress({ endpointId }: Endpoint) {
  const progress = await record.read();
  return progress?.endpointId === endpointId ? progress : undefined;
}

export const forgetFirstAlarm = (): Promise<void> => record.write(null);

/** Gives the device the defaults of a new one. Only once: the person may choose others on the page. */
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

/** An alarm that the person doesn't want is on, and can't be switched off. */
export const StillOnError = createCustomError('StillOnError');

/** Keeps the alarm for later. If it can't be off, there is none. */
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
