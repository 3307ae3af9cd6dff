import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type {
  deviceAlarmsActionCreators,
  DeviceAlarmsSlice,
  deviceIntegrationActionCreators,
  orvelDeviceAlarmsActionCreators,
} from './actions';
import type { DeviceAlarm } from './DeviceAlarm';
import {
  type DeviceSettings,
  type DeviceSettingsPart,
  unreadDeviceSettings,
} from './DeviceSettings';
import { registrations } from './registrations';

const emptySlice: DeviceAlarmsSlice = {
  deviceAlarms: {},
  deviceSettings: {},
  defaultTones: {},
  alarmsPendingToUpdate: {},
};

function changeAlarms(
  slice: DeviceAlarmsSlice,
  endpointId: string,
  change: (alarms: readonly DeviceAlarm[]) => readonly DeviceAlarm[],
): DeviceAlarmsSlice {
  const alarms = slice.deviceAlarms[endpointId];
  // If the list isn't known, one alarm alone must not be stored: the others would seem to be gone.
  if (!alarms) return slice;
  return { ...slice, deviceAlarms: { ...slice.deviceAlarms, [endpointId]: change(alarms) } };
}

function changeSettings(
  slice: DeviceAlarmsSlice,
  endpointId: string,
  change: (settings: DeviceSettings) => DeviceSettings,
): DeviceAlarmsSlice {
  const settings = slice.deviceSettings[endpointId] ?? unreadDeviceSettings;
  return { ...slice, deviceSettings: { ...slice.deviceSettings, [endpointId]: change(settings) } };
}

/** Marks a value as known, after the service has accepted it. */
function markRead({ unread }: DeviceSettings, part: string): DeviceSettings['unread'] {
  return Object.fromEntries(Object.entries(unread).filter(([name]) => name !== part));
}

/** Keeps earlier values of the settings that couldn't be read this time. */
function keepKnown(read: DeviceSettings, known: DeviceSettings): DeviceSettings {
  const newestOf = (part: DeviceSettingsPart) =>
    read.unread[part] && !known.unread[part] ? known : read;
  const light = newestOf('wakeLightConfiguration');
  return {
    alarmPreferences: {
      smartAlarmToggle: newestOf('smartAlarmToggle').alarmPreferences.smartAlarmToggle,
      alarmVolume: newestOf('alarmVolume').alarmPreferences.alarmVolume,
      wakeLightToggle: light.alarmPreferences.wakeLightToggle,
      timeZoneId: newestOf('timeZoneId').alarmPreferences.timeZoneId,
    },
    wakeLightConfiguration: light.wakeLightConfiguration,
    sunsetLightConfiguration: newestOf('sunsetLightConfiguration').sunsetLightConfiguration,
    unread: Object.fromEntries(
      Object.entries(read.unread).filter(([part]) => part in known.unread),
    ),
  };
}

const sharedHandlers: ActionHandlers<
  DeviceAlarmsSlice,
  ActionOf<typeof deviceAlarmsActionCreators>
> = {
  OVERWRITE_DEVICE_ALARMS: (slice, { payload: { endpointId, alarms } }) => ({
    ...slice,
    deviceAlarms: { ...slice.deviceAlarms, [endpointId]: alarms },
  }),
  ADD_DEVICE_ALARM: (slice, { payload: { endpointId, alarm } }) =>
    changeAlarms(slice, endpointId, (alarms) => [
      ...alarms.filter(({ alarmToken }) => alarmToken !== alarm.alarmToken),
      alarm,
    ]),
  OVERWRITE_DEVICE_ALARM: (slice, { payload: { endpointId, alarm } }) =>
    changeAlarms(slice, endpointId, (alarms) =>
      alarms.map((one) => (one.alarmToken === alarm.alarmToken ? alarm : one)),
    ),
  REMOVE_DEVICE_ALARM: (slice, { payload: { endpointId, alarmToken } }) =>
    changeAlarms(slice, endpointId, (alarms) =>
      alarms.filter((one) => one.alarmToken !== alarmToken),
    ),

  RECALL_ALARM_DEVICES: (_, { payload }) => payload,
  SET_DEFAULT_TONE: (slice, { payload: { endpointId, tone } }) => ({
    ...slice,
    defaultTones: { ...slice.defaultTones, [endpointId]: tone },
  }),

  GET_DEVICE_SETTINGS: (slice, { payload: { endpointId, settings } }) =>
    changeSettings(slice, endpointId, (known) => keepKnown(settings, known)),
  UPDATE_WAKE_LIGHT_CONFIGURATION: (slice, { payload: { endpointId, configuration } }) =>
    changeSettings(slice, endpointId, (settings) => ({
      ...settings,
      wakeLightConfiguration: configuration,
      unread: markRead(settings, 'wakeLightConfiguration'),
    })),
  UPDATE_SUNSET_LIGHT_CONFIGURATION: (slice, { payload: { endpointId, configuration } }) =>
    changeSettings(slice, endpointId, (settings) => ({
      ...settings,
      sunsetLightConfiguration: configuration,
      unread: markRead(settings, 'sunsetLightConfiguration'),
    })),
  UPDATE_ALARM_PREFERENCES_SETTING: (slice, { payload: { endpointId, name, value } }) =>
    changeSettings(slice, endpointId, (settings) => ({
      ...settings,
      alarmPreferences: { ...settings.alarmPreferences, [name]: value },
      unread: markRead(settings, name),
    })),

  OVERWRITE_ALARMS_PENDING_TO_UPDATE: (slice, { payload: { endpointId, pending } }) => ({
    ...slice,
    alarmsPendingToUpdate: { ...slice.alarmsPendingToUpdate, [endpointId]: pending },
  }),

  FORGET_ALARM_DEVICE: (slice, { payload: { endpointId } }) => ({
    deviceAlarms: { ...slice.deviceAlarms, [endpointId]: undefined },
    deviceSettings: { ...slice.deviceSettings, [endpointId]: undefined },
    defaultTones: { ...slice.defaultTones, [endpointId]: undefined },
    alarmsPendingToUpdate: { ...slice.alarmsPendingToUpdate, [endpointId]: undefined },
  }),
};

type DeviceIntegrationActionCreators = typeof deviceIntegrationActionCreators;
type OrvelDeviceAlarmsActionCreators = typeof orvelDeviceAlarmsActionCreators;

export const deviceIntegrationSlice = createSliceReducer<
  DeviceAlarmsSlice,
  ActionOf<DeviceIntegrationActionCreators>
>(emptySlice, {
  ...sharedHandlers,
  [registrations.deviceIntegration.resetType]: () => emptySlice,
});

export const orvelDeviceAlarmsSlice = createSliceReducer<
  DeviceAlarmsSlice,
  ActionOf<OrvelDeviceAlarmsActionCreators>
>(emptySlice, {
  ...sharedHandlers,
  [registrations.orvelDeviceAlarms.resetType]: () => emptySlice,
});

declare module '#core/store' {
  interface DomainSlices {
    deviceIntegrationDomain: DeviceAlarmsSlice;
    orvelDeviceAlarmsDomain: DeviceAlarmsSlice;
  }
  interface DomainActionCreators
    extends DeviceIntegrationActionCreators, OrvelDeviceAlarmsActionCreators {}
}
