import type { AlarmsRegistration } from '#bedside/alarm-state';

import { createAlarmApi } from './alarms/createAlarmApi';
import type { AlarmServices } from './AlarmServices';
import { createDevicesApi } from './createDevicesApi';
import { createNotificationsApi } from './createNotificationsApi';
import { createOrvelSettingsApi } from './createOrvelSettingsApi';
import { createWakeLightSettingsApi } from './createWakeLightSettingsApi';
import { createAlarmDefaultPersonApi } from './graph/createAlarmDefaultPersonApi';
import { smartLightsApi } from './smartLightsApi';

/** The clients of the voice assistant's services. */
export const createServices = ({ metricsService }: AlarmsRegistration): AlarmServices => ({
  alarmApi: createAlarmApi(metricsService),
  notificationsApi: createNotificationsApi(metricsService),
  devicesApi: createDevicesApi(metricsService),
  wakeLightSettingsApi: createWakeLightSettingsApi(metricsService),
  orvelSettingsApi: createOrvelSettingsApi(metricsService),
  alarmDefaultPersonApi: createAlarmDefaultPersonApi(metricsService),
  smartLightsApi,
});
