import * as v from 'valibot';

import { deviceSettingsRoutes } from '#bedside/contract';
import { anyAnswer, connectTo, getAccountHeaders } from '#bedside/requests';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import type { AlarmSettingValues, OrvelSettingsApi } from './AlarmServices';
import { OrvelSettingsApiError } from './errors';

const valueSchemas: {
  [Name in keyof AlarmSettingValues]: v.GenericSchema<unknown, AlarmSettingValues[Name]>;
} = {
  // Any value other than "ENABLED" means off.
  'Alerts.Alarms.SleepTracking.defaultEnablement': v.fallback(
    v.picklist(['ENABLED', 'DISABLED']),
    'DISABLED',
  ),
  'Alerts.volume': v.number(),
  'System.timeZone': v.string(),
};

const ask = connectTo({
  host: 'settings',
  getHeaders: getAccountHeaders,
  nameRefusal: (refusal) =>
    new OrvelSettingsApiError(refusal.message, refusal.getReason('responseErrorType')),
});

const answerWith = <Value>(value: v.GenericSchema<unknown, Value>) =>
  v.object({ settingValue: v.object({ value }) });

export function createOrvelSettingsApi(serviceName: string): OrvelSettingsApi {
  const orvelSettingsMetrics = createMetrics({
    serviceName,
    metrics: { getSetting: DECORATED_METRICS, updateSetting: DECORATED_METRICS },
  });

  return {
    getSetting: (deviceType, serialNumber, key) =>
      orvelSettingsMetrics.decorateAsync('getSetting')(async () => {
        const parameters = { deviceType, serialNumber, settingName: key };
        const schema = answerWith(valueSchemas[key]);
        return (await ask(deviceSettingsRoutes.getBySerialNumber, parameters, schema)).settingValue
          .value;
      })(),

    updateSetting: (deviceType, serialNumber, value, key) =>
      orvelSettingsMetrics.decorateAsync('updateSetting')(async () => {
        const parameters = { deviceType, serialNumber, settingName: key };
        const body = { settingValue: { value } };
        await ask(deviceSettingsRoutes.updateBySerialNumber, parameters, anyAnswer, { body });
      })(),
  };
}
