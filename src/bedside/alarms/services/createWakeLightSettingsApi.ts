import * as v from 'valibot';

import { lightingRoutes, type LightingRequests } from '#bedside/contract';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import type { DeviceType, SerialNumber } from '../model/Endpoint';
import type { WakeLightSettingsApi } from './AlarmServices';
import { askLighting } from './askLighting';
import {
  mapGetResponseToSunsetLightSettings,
  mapGetResponseToWakeLightSettings,
  mapSunsetLightSettingsToPutRequest,
  mapWakeLightEndpointsToPutRequest,
  mapWakeLightSettingsToPutRequest,
  SLEEP_TIMER_ALARM_WORKFLOW_TYPE,
  WAKE_UP_ALARM_WORKFLOW_TYPE,
} from './lightMapping';

const Brightness = v.nullish(v.string(), null);
const Answer = v.object({
  preferences: v.object({
    defaultEnablement: v.picklist(['ENABLED', 'DISABLED']),
    duration: v.string(),
    startBrightness: Brightness,
    endBrightness: Brightness,
  }),
});
const Endpoint = v.object({ type: v.literal('CHR_ENTITY_ID_V2'), id: v.string() });
const UpdateAnswer = v.object({
  preferences: v.object({}),
  endpoints: v.optional(v.array(Endpoint)),
});

const read = (deviceType: DeviceType, serialNumber: SerialNumber, workflowType: string) =>
  askLighting(lightingRoutes.getPreferences, { deviceType, serialNumber, workflowType }, Answer);

function update(
  deviceType: DeviceType,
  serialNumber: SerialNumber,
  body: LightingRequests['updatePreferences'],
) {
  const { workflowType } = body.lightingPreferences;
  const parameters = { deviceType, serialNumber, workflowType };
  return askLighting(lightingRoutes.updatePreferences, parameters, UpdateAnswer, { body });
}

export function createWakeLightSettingsApi(serviceName: string): WakeLightSettingsApi {
  const { decorateAsync } = createMetrics({
    serviceName,
    metrics: {
      getWakeLightSettings: DECORATED_METRICS,
      updateWakeLightSettings: DECORATED_METRICS,
      updateWakeLightEndpoints: DECORATED_METRICS,
      getSunsetLightSettings: DECORATED_METRICS,
      updateSunsetLightSettings: DECORATED_METRICS,
    },
  });

  return {
    getWakeLightSettings: decorateAsync('getWakeLightSettings')(async (deviceType, serialNumber) =>
      mapGetResponseToWakeLightSettings(
        await read(deviceType, serialNumber, WAKE_UP_ALARM_WORKFLOW_TYPE),
      ),
    ),
    updateWakeLightSettings: decorateAsync('updateWakeLightSettings')(
      async (deviceType, serialNumber, settings) => {
        await update(deviceType, serialNumber, mapWakeLightSettingsToPutRequest(settings));
      },
    ),
    getSunsetLightSettings: decorateAsync('getSunsetLightSettings')(
      async (deviceType, serialNumber) =>
        mapGetResponseToSunsetLightSettings(
          await read(deviceType, serialNumber, SLEEP_TIMER_ALARM_WORKFLOW_TYPE),
        ),
    ),
    updateSunsetLightSettings: decorateAsync('updateSunsetLightSettings')(
      async (deviceType, serialNumber, settings) => {
        await update(deviceType, serialNumber, mapSunsetLightSettingsToPutRequest(settings));
      },
    ),
    updateWakeLightEndpoints: decorateAsync('updateWakeLightEndpoints')(
      (deviceType, serialNumber, endpoints) =>
        update(deviceType, serialNumber, mapWakeLightEndpointsToPutRequest(endpoints)),
    ),
  };
}
