/*
 * Reads a device's settings into the store and saves changes of its smart alarm, volume, wake
 * light and sunset light. Reads go through load and writes of settings through change, and both
 * hand their store update to one keeper of answers, which runs it only after the service has
 * answered. Light changes read the present settings, merge the new ones in and write the result,
 * so they wait in one queue. Keeper and queue belong to the module, so the objects made for
 * different registrations share them.
 */
import {
  type AlarmsRegistration,
  defaultDeviceSettings,
  deviceAlarmsActionCreators as actions,
  type DeviceSettings,
  type SunsetLightSettings,
} from '#bedside/alarm-state';
import { ExtensionEnablement } from '#bedside/contract';
import { dispatch } from '#core/store';
import { createSerialQueue, describeError } from '#platform/utilities';

import type { Endpoint } from '../model/Endpoint';
import { servicesOf } from '../services';
import { NoSunsetLightError } from '../services/lightMapping';
import type { AlarmOperations } from './AlarmOperations';
import { createDeviceAnswers } from './createDeviceAnswers';
import { DeviceSettingsUnreadError, FirstAlarmDefaultsError } from './errors';
import { log } from './log';
import { OrvelSettingKeys, readDeviceSettings } from './readDeviceSettings';
import { recallDevices } from './recallDevices';

type SettingsChanges = Pick<
  AlarmOperations,
  | 'getDeviceSettingsThunk'
  | 'refreshDeviceSettings'
  | 'updateWakeLightSettingsThunk'
  | 'updateSunsetLightSettingsThunk'
  | 'updateDeviceSmartAlarmToggle'
  | 'updateDeviceAlarmVolume'
  | 'updateDeviceDefaultSettingsWithFirstAlarmValues'
>;

const mapSmartAlarmToggleToEnablement = (isOn: boolean): ExtensionEnablement =>
  isOn ? ExtensionEnablement.ENABLED : ExtensionEnablement.DISABLED;

/**
 * The default sunset light, for a device that has never had one. After any other error, the
 * settings stay unknown.
 */
function orDefault(error: unknown): SunsetLightSettings {
  if (error instanceof NoSunsetLightError) return defaultDeviceSettings;
  // The caller then stops before its write. Defaults used here would overwrite a light that merely
  // couldn't be read.
  throw error;
}

const answers = createDeviceAnswers();

/** Changes take turns. Two changes of one light at once would undo each other. */
const inTurn = createSerialQueue();

export function createSettingsChanges(registration: AlarmsRegistration): SettingsChanges {
  const services = servicesOf(registration);
  const { alarmDefaultPersonApi, orvelSettingsApi, wakeLightSettingsApi } = services;

  const load = (endpoint: Endpoint, keep: (settings: DeviceSettings) => void) =>
    answers.load(
      endpoint,
      () => recallDevices().then(() => readDeviceSettings(services, endpoint)),
      keep,
    );

  // A failed load ends in the log instead of a rejection, so change needn't wait for it. Settings
  // listed in unread are no error here, unlike in getDeviceSettingsThunk.
  const refreshDeviceSettings: SettingsChanges['refreshDeviceSettings'] = (endpoint) =>
    load(endpoint, (settings) => {
      dispatch(actions.getDeviceSettings(endpoint.endpointId, settings));
    }).catch((error: unknown) =>
      log.warn(`The settings can't be read again: ${describeError(error)}`),
    );

  // The keeper counts the change before the catch block runs. A load already under way therefore
  // asks again, and the refresh that joins it can't end with an answer asked for before the
  // change.
  async function change(endpoint: Endpoint, make: () => Promise<unknown>, keep: () => void) {
    try {
      await answers.change(endpoint, make, keep);
    } catch (failure) {
      // The change may have been made in spite of the error.
      void refreshDeviceSettings(endpoint);
      throw failure;
    }
  }

  function saveSmartAlarmToggle(endpoint: Endpoint, isOn: boolean): Promise<void> {
    const { deviceType, deviceSerialNumber, endpointId } = endpoint;
    const value = mapSmartAlarmToggleToEnablement(isOn);
    const key = OrvelSettingKeys.SmartAlarmDefaultEnablement;
    return change(
      endpoint,
      () => orvelSettingsApi.updateSetting(deviceType, deviceSerialNumber, value, key),
      () => dispatch(actions.updateAlarmPreferencesSetting(endpointId, 'smartAlarmToggle', isOn)),
    );
  }

  const updateWakeLightSettingsThunk: SettingsChanges['updateWakeLightSettingsThunk'] = (
    endpoint,
    { wakeLightToggle, wakeLightConfiguration },
  ) =>
    inTurn(async () => {
      const { deviceType: type, deviceSerialNumber: serial, endpointId } = endpoint;
      const present = await wakeLightSettingsApi.getWakeLightSettings(type, serial);
      // A given false counts: with true present, a toggle of false writes false, and a missing
      // toggle writes true again.
      const isOn = wakeLightToggle ?? present.wakeLightToggle;
      // Given fields win over present ones. A missing configuration changes nothing, because
      // spreading undefined adds no fields.
      const light = { ...present.wakeLightConfiguration, ...wakeLightConfiguration };
      const settings = { wakeLightToggle: isOn, wakeLightConfiguration: light };
      // Awaited within the turn, so the next light change reads only after this write has been
      // answered.
      await change(
        endpoint,
        () => wakeLightSettingsApi.updateWakeLightSettings(type, serial, settings),
        () => {
          dispatch(actions.updateWakeLightConfiguration(endpointId, light));
          dispatch(actions.updateAlarmPreferencesSetting(endpointId, 'wakeLightToggle', isOn));
        },
      );
    });

  return {
    refreshDeviceSettings,
    updateWakeLightSettingsThunk,

    getDeviceSettingsThunk: (endpoint) =>
      load(endpoint, (settings) => {
        // This comes before the throw, so the settings that could be read are shown although the
        // caller gets an error. Because keep throws, the keeper also notes the error as the latest
        // failure.
        dispatch(actions.getDeviceSettings(endpoint.endpointId, settings));
        const { unread } = settings;
        if (Object.keys(unread).length > 0) throw new DeviceSettingsUnreadError(unread);
      }),

    updateSunsetLightSettingsThunk: (endpoint, { sunsetLightConfiguration }) =>
      inTurn(async () => {
        const { deviceType: type, deviceSerialNumber: serial, endpointId } = endpoint;
        const present = await wakeLightSettingsApi
          .getSunsetLightSettings(type, serial)
          .catch(orDefault);
        const light = { ...present.sunsetLightConfiguration, ...sunsetLightConfiguration };
        const settings = { sunsetLightConfiguration: light };
        await change(
          endpoint,
          () => wakeLightSettingsApi.updateSunsetLightSettings(type, serial, settings),
          () => dispatch(actions.updateSunsetLightConfiguration(endpointId, light)),
        );
      }),

    async updateDeviceSmartAlarmToggle(endpoint, isOn) {
      if (isOn) {
        // The smart alarm follows the sleep of the person who switches it on.
        const { deviceType, deviceSerialNumber } = endpoint;
        // This comes first: if it fails, the toggle isn't saved. Switching off leaves the person
        // as set.
        await alarmDefaultPersonApi.updateAlarmDefaultPerson(deviceType, deviceSerialNumber);
      }
      await saveSmartAlarmToggle(endpoint, isOn);
    },

    updateDeviceAlarmVolume(endpoint, volume) {
      const { deviceType: type, deviceSerialNumber: serial, endpointId } = endpoint;
      return change(
        endpoint,
        () => orvelSettingsApi.updateSetting(type, serial, volume, OrvelSettingKeys.AlarmVolume),
        () => dispatch(actions.updateAlarmPreferencesSetting(endpointId, 'alarmVolume', volume)),
      );
    },

    async updateDeviceDefaultSettingsWithFirstAlarmValues(endpoint, smart, light) {
      const failures: unknown[] = [];
      for (const save of [
        () => saveSmartAlarmToggle(endpoint, smart),
        () => updateWakeLightSettingsThunk(endpoint, { wakeLightToggle: light }),
      ]) {
        // Each step starts after the earlier one has settled, and a collected failure doesn't stop
        // the next. If only the smart alarm fails, the list holds one error and the message says 1
        // of the 2 defaults.
        await save().catch((error: unknown) => failures.push(error));
      }
      if (failures.length > 0) throw new FirstAlarmDefaultsError(failures);
    },
  };
}
