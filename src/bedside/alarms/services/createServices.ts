import type { AlarmsRegistration } from '../registrations';
import type { AlarmServices } from './AlarmServices';

const notBuiltYet = () => Promise.reject(new Error('Not built yet'));

/** The clients of the voice assistant's services. */
export const createServices = (_registration: AlarmsRegistration): AlarmServices => ({
  alarmApi: {
    getAlarms: notBuiltYet,
    createAlarm: notBuiltYet,
    updateAlarmConfiguration: notBuiltYet,
    updateAlarmStatus: notBuiltYet,
    deleteAlarm: notBuiltYet,
    setAuthenticationProvider: () => {},
  },
  notificationsApi: { getAvailableTones: notBuiltYet, getDefaultTone: notBuiltYet },
  devicesApi: { getSayraDevicesForCurrentUser: notBuiltYet },
  wakeLightSettingsApi: {
    getWakeLightSettings: notBuiltYet,
    updateWakeLightSettings: notBuiltYet,
    getSunsetLightSettings: notBuiltYet,
    updateSunsetLightSettings: notBuiltYet,
    updateWakeLightEndpoints: notBuiltYet,
  },
  orvelSettingsApi: { getSetting: notBuiltYet, updateSetting: notBuiltYet },
  alarmDefaultPersonApi: {
    getAlarmDefaultPerson: notBuiltYet,
    updateAlarmDefaultPerson: notBuiltYet,
  },
  smartLightsApi: { getEndpointId: notBuiltYet, previewBrightness: notBuiltYet },
});
