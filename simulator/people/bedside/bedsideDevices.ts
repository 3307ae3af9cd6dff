import { DateTime } from 'luxon';

import { simulatedState } from '#simulator/state';

import { onRegistration } from '../devices';
import { BEDSIDE_TYPE, setBedsideOnline } from './outages';
import type {
  AlarmRecord,
  DeviceSettingValues,
  LightingPreferences,
  LightingWorkflowType,
} from './records';
import { ringTimes } from './ringTimes';

export interface Ringing {
  at: number;
  alarmToken: string;
  /** The sound's name. Undefined for an alarm that only lights up. */
  sound?: string;
  hasLight: boolean;
}

/** The services' record of one bedside device. It decides when the device rings. */
export interface BedsideDevice {
  /** The zone of the device's clock. It stays the same even if the setting gets lost. */
  timeZone: string;
  settings: Partial<DeviceSettingValues>;
  lights: Record<LightingWorkflowType, LightingPreferences>;
  alarms: readonly AlarmRecord[];
  /** The person whose sleep the smart alarm follows. */
  defaultPersonId?: string;
  registeredAt: number;
  /** The time until which ringings have been recorded. */
  rangUntil: number;
  rang: readonly Ringing[];
  /** When the person has last asked for the sunset light. */
  sunsetAt?: number;
  preview?: { at: number; brightness: number };
}

const all = simulatedState<Partial<Record<string, BedsideDevice>>>(
  'people.bedsideDevices',
  () => ({}),
);
const isPluggedIn = simulatedState('people.bedsidePluggedIn', () => true);
const leavesOneOffsOn = simulatedState('people.bedsideLeavesOneOffsOn', () => false);

function createDevice(): BedsideDevice {
  const timeZone = DateTime.local().zoneName;
  return {
    timeZone,
    settings: {
      'System.timeZone': timeZone,
      'Alerts.volume': 70,
      'Alerts.Alarms.SleepTracking.defaultEnablement': 'DISABLED',
      'Accessibility.Captions.SayraCaptions.enablement': 'DISABLED',
      'Sayra.Display.Brightness.brightness': 60,
      'Sayra.Display.Brightness.Adaptive.adaptiveBrightness': 'OFF',
      'Sayra.Display.Power.displayPower': 'ON',
      'Sayra.DataFormat.Time.timeFormat': '12_HOURS',
      'Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed': 'DEFAULT',
    },
    lights: {
      WAKE_UP_ALARM: {
        workflowType: 'WAKE_UP_ALARM',
        defaultEnablement: 'ENABLED',
        duration: 'PT20M',
        startBrightness: null,
        endBrightness: '100',
        endpoints: [],
      },
      SLEEP_TIMER: {
        workflowType: 'SLEEP_TIMER',
        defaultEnablement: 'DISABLED',
        duration: 'PT30M',
        startBrightness: '100',
        endBrightness: '1',
        endpoints: [],
      },
    },
    alarms: [],
    registeredAt: Date.now(),
    rangUntil: Date.now(),
    rang: [],
  };
}

const isEnabled = ({ extensions }: AlarmRecord, name: string) =>
  extensions.some((one) => one.name === name && one.enablement === 'ENABLED');

export const lightsUp = (alarm: AlarmRecord) => isEnabled(alarm, 'WAKE_UP_LIGHTS');

/** The alarms that have rung since the last recorded time. None do without power. */
function ringingsSince({ alarms, rangUntil, timeZone }: BedsideDevice, now: number): Ringing[] {
  if (!isPluggedIn.get()) return [];
  return alarms
    .filter(({ status }) => status === 'ON')
    .flatMap((alarm) =>
      ringTimes(alarm.trigger, timeZone, rangUntil, now).map((at) => ({
        at,
        alarmToken: alarm.alarmToken,
        sound: alarm.assets[0]?.displayName,
        hasLight: lightsUp(alarm),
      })),
    )
    .toSorted((one, other) => one.at - other.at);
}

function afterRinging(alarm: AlarmRecord, ringings: readonly Ringing[]): AlarmRecord {
  const isOver =
    !alarm.trigger.recurrence && ringings.some(({ alarmToken }) => alarmToken === alarm.alarmToken);
  return isOver && !leavesOneOffsOn.get() ? { ...alarm, status: 'OFF' } : alarm;
}

/**
 * The device as it is now. There is no timer: ringings are recorded when somebody reads the device.
 */
export function readBedside(serialNumber: string): BedsideDevice | undefined {
  const device = all.get()[serialNumber];
  if (!device) return undefined;

  const now = Date.now();
  const ringings = ringingsSince(device, now);
  // Nothing has changed, unless the clock was put back.
  if (ringings.length === 0 && device.rangUntil <= now) return device;

  const current = {
    ...device,
    alarms: device.alarms.map((alarm) => afterRinging(alarm, ringings)),
    rangUntil: now,
    rang: [...device.rang, ...ringings],
  };
  all.update((others) => ({ ...others, [serialNumber]: current }));
  return current;
}

/**
 * Changes a device from this moment on. Earlier ringings are recorded first, so the change doesn't
 * affect them.
 */
export function changeBedside(
  serialNumber: string,
  change: (device: BedsideDevice) => Partial<BedsideDevice>,
): void {
  const device = readBedside(serialNumber);
  if (!device) throw new Error(`There is no bedside device ${serialNumber}.`);
  all.update((others) => ({
    ...others,
    [serialNumber]: { ...device, rangUntil: Date.now(), ...change(device) },
  }));
}

/**
 * Changes the zone. Each alarm keeps its time of day. Without a zone, the setting is lost, but the
 * clock goes on.
 */
export function setBedsideTimeZone(serialNumber: string, timeZone?: string): void {
  changeBedside(serialNumber, (device) => ({
    settings: { ...device.settings, 'System.timeZone': timeZone },
    timeZone: timeZone ?? device.timeZone,
    alarms: device.alarms.map((alarm) => ({
      ...alarm,
      trigger: { ...alarm.trigger, timeZoneId: timeZone ?? device.timeZone },
    })),
  }));
}

const changeAll = (change: () => void) => {
  for (const [serialNumber, device] of Object.entries(all.get())) {
    if (device) changeBedside(serialNumber, () => ({}));
  }
  change();
};

export const bedsidePower = {
  isPluggedIn: () => isPluggedIn.get(),
  /** Plugs the device in or out. Without power, it also leaves the Wi-Fi and misses its alarms. */
  setPluggedIn(isOn: boolean) {
    changeAll(() => isPluggedIn.set(isOn));
    setBedsideOnline(isOn);
  },
};

/** Lets devices forget to report that a one-time alarm has rung. */
export function leaveOneOffsOn(isLeft = true): void {
  changeAll(() => leavesOneOffsOn.set(isLeft));
}

onRegistration((serialNumber, device) => {
  if (device && device.namespace !== BEDSIDE_TYPE) return;
  all.update((others) => ({ ...others, [serialNumber]: device && createDevice() }));
});
