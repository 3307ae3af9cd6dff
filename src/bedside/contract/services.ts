import type { LightingPreferences } from './devices';
import type { Route } from './route';

/** The build settings with each service's host. */
export const serviceHosts = {
  /** The voice assistant's web API: tones, and the account's devices. */
  sayra: 'sayraHost',
  alarms: 'bedsideAlarmsHost',
  lighting: 'bedsideLightingHost',
  settings: 'bedsideSettingsHost',
  /** The GraphQL service, at "/graphql". */
  graph: 'bedsideGraphHost',
  association: 'bedsideAssociationHost',
} as const;

/**
 * The headers of all requests to the alarm service: "Bearer " and the person's access token, and
 * the person whose alarms these are.
 */
export const alarmServiceHeaders = { token: 'authorization', personId: 'x-person-id' } as const;

/**
 * Routes of the alarm service. A refusal's body is `{ errorMessageCode, message }`, with an
 * `AlarmErrorCode`.
 */
export const alarmRoutes = {
  /** Answers only the alarms of this endpoint. */
  getAlarms: 'GET /v1/endpoints/:endpointId/alarms',
  createAlarm: 'POST /v1/alarms',
  /** Changes an alarm, but not its status. */
  updateAlarmConfiguration: 'PUT /v1/alarms/:alarmToken/configuration',
  updateAlarmStatus: 'PUT /v1/alarms/:alarmToken/status',
  /** Deletes an alarm, and answers 204. */
  deleteAlarm: 'DELETE /v1/alarms/:alarmToken',
} as const satisfies Record<string, Route>;

/**
 * Routes for tones, at the voice assistant's host, with "Bearer " and the account's access token.
 */
export const toneRoutes = {
  /** Answers the tones. Query: `deviceSerialNumber`, `deviceType`, `softwareVersion` = 0. */
  getAvailableTones: 'GET /api/notification/sounds',
  /**
   * Answers the default tone. Query: `deviceSerialNumber`, `deviceType`, `notificationType` =
   * "ALARM".
   */
  getDefaultTone: 'GET /api/notification/default-sound',
} as const satisfies Record<string, Route>;

/**
 * Answers the account's devices, at the voice assistant's host, with the account's map cookies.
 * Query: `cached` = true.
 */
export const sayraDevicesRoute = 'GET /api/devices-v2/device' satisfies Route;

/**
 * Routes of the lighting service. They need "Bearer " and the account's access token, as do the two
 * services below. A refusal's body is `{ responseErrorType, message }`, with a `LightingErrorType`.
 * The last parameter is a `LightingWorkflowType`.
 */
export const lightingRoutes = {
  getPreferences: 'GET /v1/devices/:deviceType/:serialNumber/lighting/:workflowType',
  /** Changes the given fields, and answers all. */
  updatePreferences: 'PUT /v1/devices/:deviceType/:serialNumber/lighting/:workflowType',
  /** Lights the device for a few seconds. Answers 204. */
  previewBrightness: 'POST /v1/devices/:deviceType/:serialNumber/preview',
} as const satisfies Record<string, Route>;

export interface LightingRequests {
  updatePreferences: {
    lightingPreferences: Pick<LightingPreferences, 'workflowType'> & Partial<LightingPreferences>;
  };
  /** The brightness in percent. */
  previewBrightness: { brightness: number };
}

/**
 * Routes of the device settings service. Each device has one record, which both kinds of address
 * read and write. Both writes take `{ settingValue: { value } }`, and both single reads answer it.
 * A refusal's body is `{ responseErrorType, message }`, with a `DeviceSettingsErrorType`.
 */
export const deviceSettingsRoutes = {
  getBySerialNumber: 'GET /v1/devices/:deviceType/:serialNumber/settings/:settingName',
  updateBySerialNumber: 'PUT /v1/devices/:deviceType/:serialNumber/settings/:settingName',
  /**
   * Answers one setting. The resource type is "devices", and the id is the device's id in the
   * account.
   */
  getSetting: 'GET /v2/:resourceType/:deviceAccountId/settings/:settingName',
  /**
   * Answers several settings. Query: `names`, separated by commas. Those that the device lacks are
   * left out.
   */
  getSettings: 'GET /v2/:resourceType/:deviceAccountId/settings',
  updateSetting: 'PUT /v2/:resourceType/:deviceAccountId/settings/:settingName',
} as const satisfies Record<string, Route>;

/**
 * Removes a device from the account, and answers 204. A refusal's body is `{ status, type, message
 * }`.
 */
export const removeDeviceRoute =
  'DELETE /v1/associations/:deviceType/:serialNumber' satisfies Route;

/**
 * Operations of the GraphQL service, with the account's map cookies. An error's `extensions`
 * include the `errorMessageCode`.
 */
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
