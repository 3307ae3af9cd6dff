import { DateTime } from 'luxon';

import {
  isBedsideOnline,
  ringTimes,
  type AlarmConfiguration,
  type AlarmRecord,
  type BedsideDevice,
} from '#simulator/people';

import { tones } from './tones';

const DAY_MS = 86_400_000;
const DAY_CODES = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];
const TIME = "yyyy-MM-dd'T'HH:mm:ss";

/** Why the alarm service refuses something. */
export type AlarmErrorCode =
  | 'TRIGGER_SCHEDULED_TIME_IN_PAST'
  | 'TRIGGER_SCHEDULED_TIME_OUT_OF_RANGE'
  | 'TRIGGER_SCHEDULED_TIME_CONFLICT'
  | 'MAX_ALERTS_EXCEEDED'
  | 'NOT_FOUND'
  | 'DEVICE_NOT_REACHABLE'
  | 'MISSING_TIME_ZONE'
  | 'INVALID_TRIGGER_SCHEDULED_TIME_FORMAT'
  | 'INVALID_TRIGGER_RECURRENCE'
  | 'INVALID_ENDPOINT_ID_FORMAT'
  | 'INVALID_ASSET_TYPE'
  | 'INVALID_ASSET_ID'
  | 'INVALID_ALARM_STATUS'
  | 'UNSUPPORTED_TRIGGER_RECURRENCE'
  | 'UNAUTHORIZED';

/**
 * Whether both alarms ring in the same minute of a day to come. Repeating alarms are compared for
 * eight weeks.
 */
function clash(one: AlarmConfiguration, other: AlarmConfiguration, zone: string): boolean {
  const starts = [one, other].map(({ trigger }) =>
    DateTime.fromISO(trigger.scheduledTime, { zone }).toMillis(),
  );
  const from = Math.max(Date.now(), ...starts) - 1;
  const repeat = one.trigger.recurrence && other.trigger.recurrence;
  const until = from + (repeat ? 56 * DAY_MS : 1);
  const times = new Set(ringTimes(one.trigger, zone, from, until));
  return ringTimes(other.trigger, zone, from, until).some((time) => times.has(time));
}

function findRecurrenceFault(
  { trigger: { recurrence } }: AlarmConfiguration,
  before: AlarmRecord | undefined,
): AlarmErrorCode | undefined {
  if (!recurrence) return undefined;
  const { freq, byDay = [], interval = 1 } = recurrence;
  // A recurrence set by the voice assistant comes back unchanged with any other change.
  if (freq !== 'DAILY' && freq !== 'WEEKLY' && freq !== before?.trigger.recurrence?.freq) {
    return 'UNSUPPORTED_TRIGGER_RECURRENCE';
  }
  const isPossible =
    Number.isInteger(interval) &&
    interval > 0 &&
    (freq !== 'WEEKLY' || byDay.length > 0) &&
    byDay.every((day) => DAY_CODES.includes(day));
  return isPossible ? undefined : 'INVALID_TRIGGER_RECURRENCE';
}

function findAssetFault(
  { assets }: AlarmConfiguration,
  before: AlarmRecord | undefined,
): AlarmErrorCode | undefined {
  for (const { assetId, type } of assets) {
    if (before?.assets.some((known) => known.assetId === assetId && known.type === type)) continue;
    if (type !== 'TONE') return 'INVALID_ASSET_TYPE';
    if (!tones.some(({ id }) => id === assetId)) return 'INVALID_ASSET_ID';
  }
  return undefined;
}

/** Why a device can't take any change at this moment. */
export function findDeviceFault({ settings }: BedsideDevice): AlarmErrorCode | undefined {
  if (!isBedsideOnline()) return 'DEVICE_NOT_REACHABLE';
  return settings['System.timeZone'] ? undefined : 'MISSING_TIME_ZONE';
}

/** Why an alarm can't ring at its time, regardless of the other alarms. */
export function findTimeFault(
  { trigger }: AlarmConfiguration,
  { timeZone: zone }: BedsideDevice,
): AlarmErrorCode | undefined {
  const time = DateTime.fromFormat(trigger.scheduledTime, TIME, { zone });
  if (!time.isValid) return 'INVALID_TRIGGER_SCHEDULED_TIME_FORMAT';
  if (time <= DateTime.now()) return 'TRIGGER_SCHEDULED_TIME_IN_PAST';
  if (time > DateTime.now().plus({ years: 1 })) return 'TRIGGER_SCHEDULED_TIME_OUT_OF_RANGE';
  return undefined;
}

/** Only alarms that are on get into each other's way. */
export function findConflict(
  alarm: AlarmConfiguration,
  { alarms, timeZone }: BedsideDevice,
  ownToken?: string,
): AlarmErrorCode | undefined {
  const isTaken = alarms.some(
    (other) =>
      other.alarmToken !== ownToken && other.status === 'ON' && clash(alarm, other, timeZone),
  );
  return isTaken ? 'TRIGGER_SCHEDULED_TIME_CONFLICT' : undefined;
}

/** Why the service refuses this configuration, for a new alarm or in place of the one before. */
export function findFault(
  configuration: AlarmConfiguration,
  device: BedsideDevice,
  before?: AlarmRecord,
): AlarmErrorCode | undefined {
  return (
    findDeviceFault(device) ??
    findTimeFault(configuration, device) ??
    findRecurrenceFault(configuration, before) ??
    findAssetFault(configuration, before) ??
    (before?.status === 'OFF' ? undefined : findConflict(configuration, device, before?.alarmToken))
  );
}
