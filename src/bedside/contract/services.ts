import type { LightingPreferences } from './devices';
import type { Route } from './route';

/** The build's settings that hold each service's host. */
export const serviceHosts = {
  /** The voice assistant's web API: tones, and the account's devices. */
  sayra: 'sayraHost',
  alarms: 'bedsideAlarmsHost',
  lighting: 'bedsideLightingHost',
  settings: 'bedsideSettingsHost',
  /** GraphQL, at "/graphql". */
  graph: 'bedsideGraphHost',
  association: 'bedsideAssociationHost',
} as const;

/**
 * All requests to the alarm service carry both: "Bearer " and the person's access token, and whose
 * alarms these are.
 */
export const alarmServiceHeaders = { token: 'authorization', personId: 'x-person-id' } as const;

/** A refusal's body is `{ errorMessageCode, message }`, with an `AlarmErrorCode`. */
export const alarmRoutes = {
  /** Only this endpoint's. */
  getAlarms: 'GET /v1/endpoints/:endpointId/alarms',
  createAlarm: 'POST /v1/alarms',
  /** The status stays as it is. */
  updateAlarmConfiguration: 'PUT /v1/alarms/:alarmToken/configuration',
  updateAlarmStatus: 'PUT /v1/alarms/:alarmToken/status',
  /** Answers 204. */
  deleteAlarm: 'DELETE /v1/alarms/:alarmToken',
} as const satisfies Record<string, Route>;

/** At the voice assistant's host, with "Bearer " and the account's access token. */
export const toneRoutes = {
  /** Query: `deviceSerialNumber`, `deviceType`, `softwareVersion` = 0. */
  getAvailableTones: 'GET /api/notification/sounds',
  /** Query: `deviceSerialNumber`, `deviceType`, `notificationType` = "ALARM". */
  getDefaultTone: 'GET /api/notification/default-sound',
} as const satisfies Record<string, Route>;

/** At the voice assistant's host, with the account's map cookies. Query: `cached` = true. */
export const sayraDevicesRoute = 'GET /api/devices-v2/device' satisfies Route;

/**
 * With "Bearer " and the account's access token, as the two services below. A refusal's body is
 * `{ responseErrorType, message }`, with a `LightingErrorType`. The last parameter is a
 * `LightingWorkflowType`.
 */
export const lightingRoutes = {
  getPreferences: 'GET /v1/devices/:deviceType/:serialNumber/lighting/:workflowType',
  /** Changes the fields that it names, and answers all. */
  updatePreferences: 'PUT /v1/devices/:deviceType/:serialNumber/lighting/:workflowType',
  /** The device lights up for a few seconds. Answers 204. */
  previewBrightness: 'POST /v1/devices/:deviceType/:serialNumber/preview',
} as const satisfies Record<string, Route>;

export interface LightingRequests {
  updatePreferences: {
    lightingPreferences: Pick<LightingPreferences, 'workflowType'> & Partial<LightingPreferences>;
  };
  /** In percent. */
  previewBrightness: { brightness: number };
}

/**
 * Each device has one record, which both kinds of address read and write. Both writes take
 * `{ settingValue: { value } }`, and both single reads answer it. A refusal's body is
 * `{ responseErrorType, message }`, with a `DeviceSettingsErrorType`.
 */
export const deviceSettingsRoutes = {
  getBySerialNumber: 'GET /v1/devices/:deviceType/:serialNumber/settings/:settingName',
  updateBySerialNumber: 'PUT /v1/devices/:deviceType/:serialNumber/settings/:settingName',
  /** The resource type is "devices", the id the device's account id. */
  getSetting: 'GET /v2/:resourceType/:deviceAccountId/settings/:settingName',
  /** Query: `names`, with commas between them. A setting that the device lacks is left out. */
  getSettings: 'GET /v2/:resourceType/:deviceAccountId/settings',
  updateSetting: 'PUT /v2/:resourceType/:deviceAccountId/settings/:settingName',
} as const satisfies Record<string, Route>;

/** Takes a device out of the account, and answers 204. A refusal's body is `{ status, type, message }`. */
export const removeDeviceRoute =
  'DELETE /v1/associations/:deviceType/:serialNumber' satisfies Route;

/** With the account's map cookies. An error's `extensions` hold the `errorMessageCode`. */
export const graphOperations = {
  getAlarmDefaultPerson: /* GraphQL */ `
    query AlarmDefaultPerson($deviceType: String!, $serialNumber: String!) {
      alarmDefaultPerson(deviceType: $deviceType, serialNumber: $serialNumber) {
        personId
      }
    }
  `,
  updateAlarmDefaultPerson: /* GraphQL */ `
    mutation UpdateAlarmDefaultPerson(
      $deviceType: String!
      $serialNumber: String!
      $personId: ID!
    ) {
      updateAlarmDefaultPerson(
        deviceType: $deviceType
        serialNumber: $serialNumber
        personId: $personId
      ) {
        personId
      }
    }
  `,
  getWakeLightEndpoint: /* GraphQL */ `
    query WakeLightEndpoint($serialNumber: String!) {
      wakeLightEndpoint(serialNumber: $serialNumber) {
        id
      }
    }
  `,
} as const;
