/*
 * Answers the requests that read, change and preview the lights a bedside device keeps under its
 * workflow types. A change runs through fixed steps: parse the body, find the device, match the
 * workflow type, check that the device is online, merge with the stored light, check the merged
 * result and then store it. Whatever fails ends the request by throwing a refusal, so the state
 * changes only after the last check. The device state itself lives in the simulated people's data
 * and is reached through the imported functions.
 */
import { Duration } from 'luxon';
import * as v from 'valibot';

import {
  changeBedside,
  isBedsideOnline,
  readBedside,
  type BedsideDevice,
  type LightingPreferences,
  type LightingWorkflowType,
} from '#simulator/people';

import { done, json, Refusal } from '../../serving/answers';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { findDevice } from './accountDevices';
import { endpointIdOf } from './endpointIdOf';

type LightingErrorType =
  | 'DEVICE_NOT_FOUND'
  | 'INVALID_RAMP_TYPE'
  | 'INVALID_START_BRIGHTNESS'
  | 'INVALID_END_BRIGHTNESS'
  | 'INVALID_DURATION'
  | 'INVALID_ENDPOINTS'
  | 'INVALID_BRIGHTNESS_DIFFERENCE'
  | 'BAD_REQUEST';

const HOST = 'bedside-lighting.simulated.test';
/**
 * The limit is inclusive: PT1H passes and PT61M does not.
 */
const MOST_MINUTES = 60;

const Enablement = v.picklist(['ENABLED', 'DISABLED']);
/**
 * All but the workflow type may be left out, because the stored light fills the gaps. The type is
 * a plain string here, so that an unknown one gets as far as the INVALID_RAMP_TYPE refusal.
 */
const Preferences = v.object({
  workflowType: v.string(),
  defaultEnablement: v.optional(Enablement),
  duration: v.optional(v.string()),
  startBrightness: v.optional(v.nullable(v.string())),
  endBrightness: v.optional(v.nullable(v.string())),
  endpoints: v.optional(v.array(v.object({ type: v.literal('CHR_ENTITY_ID_V2'), id: v.string() }))),
});

/**
 * Throws and so never returns, which is why callers may use it as a bare statement. The error type
 * also goes into the answer as a field that callers can tell apart.
 */
function refuse(responseErrorType: LightingErrorType, status = 400): never {
  throw new Refusal(status, `The lighting service refuses: ${responseErrorType}.`, {
    responseErrorType,
  });
}

/**
 * Hands back the serial number from the account's own device entry together with the bedside
 * record, and refuses with 404 if there is no such record.
 */
function requireDevice(request: Request, parameters: Record<string, string>) {
  const serialNumber = findDevice(request, parameters)?.identifier ?? '';
  const device = readBedside(serialNumber);
  return device ? { serialNumber, device } : refuse('DEVICE_NOT_FOUND', 404);
}

/**
 * A type is known if the device has a light stored under it. The guard lets the callers index the
 * lights with the text from the request.
 */
const isWorkflow = (device: BedsideDevice, type = ''): type is LightingWorkflowType =>
  type in device.lights;

/**
 * Brightness is kept as text. Digits up to 100 pass, and so do null and undefined, which stand for
 * no value; "101", "-5" and "12.5" fail.
 */
const isBrightness = (text: string | null | undefined) =>
  text === undefined || text === null || (/^\d+$/.test(text) && Number(text) <= 100);

/**
 * Expects the merged light, not just the sent fields. The first fault found is the one reported:
 * PT2H with two equal brightnesses gives INVALID_DURATION.
 */
function findFault(
  { duration, startBrightness, endBrightness, endpoints }: LightingPreferences,
  serialNumber: string,
): LightingErrorType | undefined {
  const minutes = Duration.fromISO(duration).as('minutes');
  // A duration that can't be parsed comes out as NaN, for which both comparisons are false. The
  // negated condition therefore refuses it too, which "minutes <= 0 || minutes > MOST_MINUTES"
  // would not.
  if (!(minutes > 0 && minutes <= MOST_MINUTES)) return 'INVALID_DURATION';
  if (!isBrightness(startBrightness)) return 'INVALID_START_BRIGHTNESS';
  if (!isBrightness(endBrightness)) return 'INVALID_END_BRIGHTNESS';
  if (startBrightness === endBrightness) return 'INVALID_BRIGHTNESS_DIFFERENCE';
  // Missing endpoints pass, and so does an empty list. Otherwise each one must be the lamp of this
  // very device.
  const isKnown = endpoints?.every(({ id }) => id === endpointIdOf(serialNumber)) ?? true;
  return isKnown ? undefined : 'INVALID_ENDPOINTS';
}

/** The lights that go with waking up and falling asleep. */
export const bedsideLighting = {
  host: HOST,
  settings: { bedsideLightingHost: HOST },
  routes: {
    /** @invented */ 'GET /v1/devices/:deviceType/:serialNumber/lighting/:workflowType': (
      request,
      parameters,
    ) => {
      const { device } = requireDevice(request, parameters);
      const { workflowType } = parameters;
      if (!isWorkflow(device, workflowType)) return refuse('INVALID_RAMP_TYPE');
      return json({ preferences: device.lights[workflowType] });
    },

    /** @invented */ 'PUT /v1/devices/:deviceType/:serialNumber/lighting/:workflowType': async (
      request,
      parameters,
    ) => {
      const { lightingPreferences } = await readBody(
        request,
        v.object({ lightingPreferences: Preferences }),
      );
      const { device, serialNumber } = requireDevice(request, parameters);
      const { workflowType } = lightingPreferences;
      // The body and the path both name the workflow type, and they have to agree.
      if (!isWorkflow(device, workflowType) || workflowType !== parameters.workflowType) {
        return refuse('INVALID_RAMP_TYPE');
      }
      if (!isBedsideOnline()) refuse('BAD_REQUEST');
      // Sent fields win over stored ones, and a field that was left out keeps its stored value. A
      // null that was sent does replace the stored value.
      const preferences = { ...device.lights[workflowType], ...lightingPreferences, workflowType };
      const fault = findFault(preferences, serialNumber);
      if (fault) refuse(fault);
      // The new lights object replaces the old one, so the lights of the other workflow types are
      // copied along.
      changeBedside(serialNumber, ({ lights }) => ({
        lights: { ...lights, [workflowType]: preferences },
      }));
      return json({ preferences, endpoints: preferences.endpoints });
    },

    /** @invented */ 'POST /v1/devices/:deviceType/:serialNumber/preview': async (
      request,
      parameters,
    ) => {
      // Here brightness is a number, unlike the text in the stored preferences.
      const { brightness } = await readBody(
        request,
        v.object({ brightness: v.pipe(v.number(), v.minValue(0), v.maxValue(100)) }),
      );
      const { serialNumber } = requireDevice(request, parameters);
      if (!isBedsideOnline()) refuse('BAD_REQUEST');
      // A preview leaves the stored lights alone. It records its own brightness and the moment it
      // began.
      changeBedside(serialNumber, () => ({ preview: { at: Date.now(), brightness } }));
      return done();
    },
  },
  // Only the request that sets the light's endpoints gets them back.
  promises: {
    'PUT /v1/devices/:deviceType/:serialNumber/lighting/:workflowType': { endpoints: true },
  },
} satisfies Service;
