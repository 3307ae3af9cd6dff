/*
 * Reads and writes two light routines of a device, the wake-up light and the sunset light, through
 * one pair of lighting routes. A read passes the schema first, and a mapper then turns the checked
 * answer into settings. A write goes the other way: a mapper builds the whole request body, and
 * `update` sends it. The workflow type selects the routine in both directions, and the returned
 * operations report their metrics under the given service name.
 */
import * as v from 'valibot';

import { lightingRoutes, type LightingRequests } from '#bedside/contract';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { ifReadable } from '#platform/utilities';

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

/**
 * A percentage may arrive as text or as a number, so both forms pass here, and `readBrightness`
 * later makes a number of either.
 */
const Brightness = ifReadable(v.union([v.string(), v.number()]));
/** The answer's schema. A device may have no preferences yet. */
const Answer = v.object({
  preferences: v.fallback(
    v.object({
      defaultEnablement: ifReadable(v.string()),
      duration: ifReadable(v.string()),
      startBrightness: Brightness,
      endBrightness: Brightness,
    }),
    {},
  ),
});
/**
 * An answer of another shape becomes `{}`, so an odd body doesn't make a change that was saved
 * look like a failure.
 */
const Endpoints = v.fallback(v.object({ endpoints: ifReadable(v.array(v.unknown())) }), {});

/**
 * The caller must pair the workflow type with the matching mapper, because both routines share
 * this schema.
 */
const read = (deviceType: DeviceType, serialNumber: SerialNumber, workflowType: string) =>
  askLighting(lightingRoutes.getPreferences, { deviceType, serialNumber, workflowType }, Answer);

/**
 * The workflow type is taken from the body, so the route's parameters and the body can't name
 * different routines. Just the endpoints' update passes a schema, because its caller uses the
 * answer.
 */
function update<Answered>(
  deviceType: DeviceType,
  serialNumber: SerialNumber,
  body: LightingRequests['updatePreferences'],
  answer?: v.GenericSchema<unknown, Answered>,
) {
  const { workflowType } = body.lightingPreferences;
  const parameters = { deviceType, serialNumber, workflowType };
  return askLighting(lightingRoutes.updatePreferences, parameters, answer, { body });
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
        // The answer is awaited but not returned: the caller learns nothing but success, and a
        // rejection still reaches the metrics decorator.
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
        update(deviceType, serialNumber, mapWakeLightEndpointsToPutRequest(endpoints), Endpoints),
    ),
  };
}
