import * as v from 'valibot';

import {
  deviceAlarmsActionCreators as actions,
  type DeviceAlarm,
  type DeviceSettings,
} from '#bedside/alarm-state';
import { dispatch, getState } from '#core/store';
import { keepLastAnswer } from '#platform/loading';

import { Alarm } from '../services/alarms/alarmRecord';
import { extendAlarmTriggerWithTimeAndDate } from '../times/alarmTimes';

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

const Alarms: v.GenericSchema<unknown, readonly DeviceAlarm[]> = v.array(
  v.pipe(Alarm, v.transform(extendAlarmTriggerWithTimeAndDate)),
);

/** By endpoint id. */
function keepOfDevices<Value>(
  name: string,
  schema: v.GenericSchema<unknown, Value>,
  select: () => Readonly<Partial<Record<string, Value>>> | undefined,
  restore: (endpointId: string, value: Value) => void,
) {
  return keepLastAnswer({
    name,
    schema: v.record(v.string(), v.optional(schema)),
    get() {
      const known = select() ?? {};
      return Object.keys(known).length > 0 ? known : undefined;
    },
    restore(known) {
      for (const [endpointId, value] of Object.entries(known)) {
        if (value !== undefined) restore(endpointId, value);
      }
    },
  });
}

// Each puts into the store what was known at the end of the last run.

export const recallDeviceSettings = keepOfDevices(
  'bedside.deviceSettings',
  Settings,
  () => getState().orvelDeviceAlarmsDomain?.deviceSettings,
  (endpointId, settings) => dispatch(actions.getDeviceSettings(endpointId, settings)),
);

export const recallDeviceAlarms = keepOfDevices(
  'bedside.deviceAlarms',
  Alarms,
  () => getState().orvelDeviceAlarmsDomain?.deviceAlarms,
  (endpointId, alarms) => dispatch(actions.overwriteDeviceAlarms(endpointId, alarms)),
);
