import { ExtensionEnablement } from '#bedside/contract';
import { dispatch } from '#core/store';

import {
  defaultDeviceSettings,
  type DeviceSettings,
  type DeviceSettingsPart,
} from '../model/DeviceSettings';
import type { Endpoint } from '../model/Endpoint';
import type { AlarmsRegistration } from '../registrations';
import { servicesOf } from '../services';
import { deviceAlarmsActionCreators as actions } from './actions';
import type { AlarmOperations } from './AlarmOperations';
import { createDeviceAnswers } from './createDeviceAnswers';
import { DeviceSettingsUnreadError, FirstAlarmDefaultsError } from './errors';

type SettingsChanges = Pick<
  AlarmOperations,
  | 'getDeviceSettingsThunk'
  | 'updateWakeLightSettingsThunk'
  | 'updateSunsetLightSettingsThunk'
  | 'updateDeviceSmartAlarmToggle'
  | 'updateDeviceAlarmVolume'
  | 'updateDeviceDefaultSettingsWithFirstAlarmValues'
>;

const OrvelSettingKeys = {
  SmartAlarmDefaultEnablement: 'Alerts.Alarms.SleepTracking.defaultEnablement',
  AlarmVolume: 'Alerts.volume',
  TimeZone: 'System.timeZone',
} as const;

const isSmartAlarmToggleEnabled = (value: string): boolean => value === ExtensionEnablement.ENABLED;

const mapSmartAlarmToggleToEnablement = (isOn: boolean): ExtensionEnablement =>
  isOn ? ExtensionEnablement.ENABLED : ExtensionEnablement.DISABLED;

const answers = createDeviceAnswers();

export function createSettingsChanges(registration: AlarmsRegistration): SettingsChanges {
  const { alarmDefaultPersonApi, orvelSettingsApi, wakeLightSettingsApi } =
    servicesOf(registration);

  async function readSettings(endpoint: Endpoint): Promise<DeviceSettings> {
    const { deviceType: type, deviceSerialNumber: serial } = endpoint;
    const unread: DeviceSettings['unread'] = {};

    async function read<Value>(part: DeviceSettingsPart, ask: () => Promise<Value>) {
      try {
        return await ask();
      } catch {
        // Each client has logged its own failure.
        unread[part] = true;
        return undefined;
      }
    }

    const [smartAlarm, alarmVolume, wakeLight, sunsetLight, timeZoneId] = await Promise.all([
      read('smartAlarmToggle', () =>
        orvelSettingsApi.getSetting(type, serial, OrvelSettingKeys.SmartAlarmDefaultEnablement),
      ),
      read('alarmVolume', () =>
        orvelSettingsApi.getSetting(type, serial, OrvelSettingKeys.AlarmVolume),
      ),
      read('wakeLightConfiguration', () => wakeLightSettingsApi.getWakeLightSettings(type, serial)),
      read('sunsetLightConfiguration', () =>
        wakeLightSettingsApi.getSunsetLightSettings(type, serial),
      ),
      read('timeZoneId', () =>
        orvelSettingsApi.getSetting(type, serial, OrvelSettingKeys.TimeZone),
      ),
    ]);

    const defaults = defaultDeviceSettings.alarmPreferences;
    return {
      alarmPreferences: {
        smartAlarmToggle:
          smartAlarm === undefined
            ? defaults.smartAlarmToggle
            : isSmartAlarmToggleEnabled(smartAlarm),
        alarmVolume: alarmVolume ?? defaults.alarmVolume,
        wakeLightToggle: wakeLight?.wakeLightToggle ?? defaults.wakeLightToggle,
        timeZoneId: timeZoneId ?? defaults.timeZoneId,
      },
      wakeLightConfiguration:
        wakeLight?.wakeLightConfiguration ?? defaultDeviceSettings.wakeLightConfiguration,
      sunsetLightConfiguration:
        sunsetLight?.sunsetLightConfiguration ?? defaultDeviceSettings.sunsetLightConfiguration,
      unread,
    };
  }

  const saveSmartAlarmToggle = (endpoint: Endpoint, isOn: boolean) =>
    answers.change(
      endpoint,
      () =>
        orvelSettingsApi.updateSetting(
          endpoint.deviceType,
          endpoint.deviceSerialNumber,
          mapSmartAlarmToggleToEnablement(isOn),
          OrvelSettingKeys.SmartAlarmDefaultEnablement,
        ),
      () =>
        dispatch(
          actions.updateAlarmPreferencesSetting(endpoint.endpointId, 'smartAlarmToggle', isOn),
        ),
    );

  const updateWakeLightSettingsThunk: SettingsChanges['updateWakeLightSettingsThunk'] = (
    endpoint,
    settings,
  ) =>
    answers.change(
      endpoint,
      () =>
        wakeLightSettingsApi.updateWakeLightSettings(
          endpoint.deviceType,
          endpoint.deviceSerialNumber,
          settings,
        ),
      () => {
        const { wakeLightConfiguration, wakeLightToggle } = settings;
        const { endpointId } = endpoint;
        dispatch(actions.updateWakeLightConfiguration(endpointId, wakeLightConfiguration));
        dispatch(
          actions.updateAlarmPreferencesSetting(endpointId, 'wakeLightToggle', wakeLightToggle),
        );
      },
    );

  return {
    updateWakeLightSettingsThunk,

    async getDeviceSettingsThunk(endpoint) {
      await answers.load(
        endpoint,
        () => readSettings(endpoint),
        (settings) => {
          dispatch(actions.getDeviceSettings(endpoint.endpointId, settings));
          if (Object.keys(settings.unread).length > 0) {
            throw new DeviceSettingsUnreadError(settings.unread);
          }
        },
      );
    },

    updateSunsetLightSettingsThunk: (endpoint, settings) =>
      answers.change(
        endpoint,
        () =>
          wakeLightSettingsApi.updateSunsetLightSettings(
            endpoint.deviceType,
            endpoint.deviceSerialNumber,
            settings,
          ),
        () =>
          dispatch(
            actions.updateSunsetLightConfiguration(
              endpoint.endpointId,
              settings.sunsetLightConfiguration,
            ),
          ),
      ),

    async updateDeviceSmartAlarmToggle(endpoint, isOn) {
      if (isOn) {
        // It follows the sleep of whoever switches it on.
        const { deviceType, deviceSerialNumber } = endpoint;
        await alarmDefaultPersonApi.updateAlarmDefaultPerson(deviceType, deviceSerialNumber);
      }
      await saveSmartAlarmToggle(endpoint, isOn);
    },

    updateDeviceAlarmVolume: (endpoint, volume) =>
      answers.change(
        endpoint,
        () =>
          orvelSettingsApi.updateSetting(
            endpoint.deviceType,
            endpoint.deviceSerialNumber,
            volume,
            OrvelSettingKeys.AlarmVolume,
          ),
        () =>
          dispatch(
            actions.updateAlarmPreferencesSetting(endpoint.endpointId, 'alarmVolume', volume),
          ),
      ),

    async updateDeviceDefaultSettingsWithFirstAlarmValues(endpoint, smart, light) {
      const steps = [
        () => saveSmartAlarmToggle(endpoint, smart),
        async () => {
          // The light keeps its brightness and duration.
          const { deviceType, deviceSerialNumber } = endpoint;
          const present = await wakeLightSettingsApi.getWakeLightSettings(
            deviceType,
            deviceSerialNumber,
          );
          await updateWakeLightSettingsThunk(endpoint, { ...present, wakeLightToggle: light });
        },
      ];

      const failures: unknown[] = [];
      for (const step of steps) {
        try {
          await step();
        } catch (error) {
          failures.push(error);
        }
      }
      if (failures.length > 0) throw new FirstAlarmDefaultsError(failures);
    },
  };
}
