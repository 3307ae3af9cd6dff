import * as v from 'valibot';

import {
  deviceAlarmsActionCreators as actions,
  DeviceSettings,
  type DeviceAlarmsSlice,
} from '#bedside/alarm-state';
import { dispatch, getState } from '#core/store';
import { keepLastAnswer } from '#platform/loading';
import type { FieldsOf } from '#platform/utilities';

import { Alarm, Tone } from '../services/alarms/alarmRecord';
import { extendAlarmTriggerWithTimeAndDate } from '../times/alarmTimes';
import { Pending } from './pendingExtensions';

const KnownAlarm = v.pipe(Alarm, v.transform(extendAlarmTriggerWithTimeAndDate));

const ofEach = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.record(v.string(), v.optional(schema));

const Devices = v.object({
  deviceAlarms: ofEach(v.array(KnownAlarm)),
  deviceSettings: ofEach(DeviceSettings),
  defaultTones: ofEach(Tone),
  alarmsPendingToUpdate: ofEach(Pending),
} satisfies FieldsOf<DeviceAlarmsSlice>);

/** Restores the devices and their alarms in the store as they were at the end of the last run. */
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
