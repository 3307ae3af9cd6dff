import * as v from 'valibot';

import {
  deviceAlarmsActionCreators as actions,
  type DeviceAlarm,
  type DeviceAlarmsSlice,
  type DeviceSettings,
} from '#bedside/alarm-state';
import type { AlarmTone } from '#bedside/contract';
import { dispatch, getState } from '#core/store';
import { keepLastAnswer } from '#platform/loading';

import { Alarm } from '../services/alarms/alarmRecord';
import { extendAlarmTriggerWithTimeAndDate } from '../times/alarmTimes';
import { Pending } from './pendingExtensions';

const Light = v.object({ brightness: v.number(), duration: v.number() });
const unread = v.optional(v.literal(true));

const Settings: v.GenericSchema<unknown, DeviceSettings> = v.object({
  alarmPreferences: v.object({
    smartAlarmToggle: v.boolean(),
    alarmVolume: v.number(),
    wakeLightToggle: v.boolean(),
    timeZoneId: v.string(),
  }),
  wakeLightConfiguration: Light,
  sunsetLightConfiguration: Light,
  unread: v.object({
    smartAlarmToggle: unread,
    alarmVolume: unread,
    wakeLightConfiguration: unread,
    sunsetLightConfiguration: unread,
    timeZoneId: unread,
  }),
});

const KnownAlarm: v.GenericSchema<unknown, DeviceAlarm> = v.pipe(
  Alarm,
  v.transform(extendAlarmTriggerWithTimeAndDate),
);
const Tone: v.GenericSchema<unknown, AlarmTone> = v.object({
  id: v.string(),
  displayName: v.string(),
  sampleUrl: v.optional(v.string()),
});

const ofEach = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.record(v.string(), v.optional(schema));

const Devices: v.GenericSchema<unknown, DeviceAlarmsSlice> = v.object({
  deviceAlarms: ofEach(v.array(KnownAlarm)),
  deviceSettings: ofEach(Settings),
  defaultTones: ofEach(Tone),
  alarmsPendingToUpdate: ofEach(Pending),
});

/** Puts into the store what was known of the devices and their alarms at the end of the last run. */
export const recallDevices = keepLastAnswer({
  name: 'bedside.devices',
  schema: Devices,
  get() {
    const { orvelDeviceAlarmsDomain: known } = getState();
    const isAnyKnown =
      known && Object.values(known).some((part: object) => Object.keys(part).length > 0);
    return isAnyKnown ? known : undefined;
  },
  restore: (known) => dispatch(actions.recallDevices(known)),
});
