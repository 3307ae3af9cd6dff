import * as v from 'valibot';

import { deviceAlarmsActionCreators as actions, type DeviceSettings } from '#bedside/alarm-state';
import { dispatch, getState } from '#core/store';
import { keepLastAnswer } from '#platform/loading';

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

/** Puts into the store what was known of the devices' settings at the end of the last run. */
export const recallDeviceSettings = keepLastAnswer({
  name: 'bedside.deviceSettings',
  schema: v.record(v.string(), v.optional(Settings)),
  get() {
    const known = getState().orvelDeviceAlarmsDomain?.deviceSettings ?? {};
    return Object.keys(known).length > 0 ? known : undefined;
  },
  restore(known) {
    for (const [endpointId, settings] of Object.entries(known)) {
      if (settings) dispatch(actions.getDeviceSettings(endpointId, settings));
    }
  },
});
