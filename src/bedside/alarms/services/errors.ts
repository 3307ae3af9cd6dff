/*
 * Defines the errors with which the service clients report a refusal, and sorts the alarm
 * service's refusals into a few numbered kinds. Each class keeps the service's own code beside the
 * message, so callers can tell refusals apart without reading text. The mapping at the end looks
 * at the alarm service's errors alone.
 */
import { alarmErrorCodes, type AlarmErrorCode } from '#bedside/contract';
import { createCustomError } from '#platform/utilities';

/** An error for a refusal of the alarm service. */
export class AlarmsApiError extends createCustomError('AlarmsApiError') {
  /**
   * Undefined if the refusal came without a code. Such an error is later counted as
   * `UnknownError`.
   */
  readonly errorMessageCode: string | undefined;

  constructor(message: string, errorMessageCode?: string) {
    super(message);
    this.errorMessageCode = errorMessageCode;
  }
}

/** An error for a refusal of the lighting service. */
export class WakeLightSettingsApiError extends createCustomError('WakeLightSettingsApiError') {
  readonly responseErrorType: string | undefined;

  constructor(message: string, responseErrorType?: string) {
    super(message);
    this.responseErrorType = responseErrorType;
  }
}

/** An error for a refusal of the device settings service. */
export class OrvelSettingsApiError extends createCustomError('OrvelSettingsApiError') {
  readonly responseErrorType: string | undefined;

  constructor(message: string, responseErrorType?: string) {
    super(message);
    this.responseErrorType = responseErrorType;
  }
}

/**
 * This isn't an `AlarmsApiError`, so `mapAlarmsApiErrorToErrorType` answers `UnknownError` for it,
 * even if its code is one that the table knows.
 */
export class AlarmDefaultPersonApiError extends createCustomError('AlarmDefaultPersonApiError') {
  readonly errorMessageCode: string | undefined;

  constructor(message: string, errorMessageCode?: string) {
    super(message);
    this.errorMessageCode = errorMessageCode;
  }
}

/** What went wrong with an alarm. The numbers appear in metrics. */
export const ErrorType = {
  ScheduledTimeInPast: 0,
  ScheduledTimeOutOfRange: 1,
  ScheduledTimeConflict: 2,
  ScheduledTimeConflictWithReplace: 3,
  ScheduledTimeConflictNoReplace: 4,
  MaxAlertsExceeded: 5,
  AlarmNotFound: 6,
  DeviceNotReachable: 7,
  UnactionableError: 8,
  UnknownError: 9,
} as const;
/**
 * The type shares the constant's name and is the union of its values, 0 to 9.
 */
export type ErrorType = (typeof ErrorType)[keyof typeof ErrorType];

/**
 * The `Record` type demands an entry for each code of the contract, so a new code doesn't compile
 * until someone has chosen its kind. The two conflict kinds that mention a replacement have no
 * code here.
 */
const ERROR_TYPES: Readonly<Record<AlarmErrorCode, ErrorType>> = {
  TRIGGER_SCHEDULED_TIME_IN_PAST: ErrorType.ScheduledTimeInPast,
  TRIGGER_SCHEDULED_TIME_OUT_OF_RANGE: ErrorType.ScheduledTimeOutOfRange,
  TRIGGER_SCHEDULED_TIME_CONFLICT: ErrorType.ScheduledTimeConflict,
  MAX_ALERTS_EXCEEDED: ErrorType.MaxAlertsExceeded,
  NOT_FOUND: ErrorType.AlarmNotFound,
  DEVICE_NOT_REACHABLE: ErrorType.DeviceNotReachable,
  MISSING_TIME_ZONE: ErrorType.UnactionableError,
  INTERNAL_SERVER_ERROR: ErrorType.UnactionableError,
  INVALID_TRIGGER_SCHEDULED_TIME_FORMAT: ErrorType.UnactionableError,
  INVALID_TRIGGER_RECURRENCE: ErrorType.UnactionableError,
  INVALID_ENDPOINT_ID_FORMAT: ErrorType.UnactionableError,
  INVALID_ASSET_TYPE: ErrorType.UnactionableError,
  INVALID_ASSET_ID: ErrorType.UnactionableError,
  INVALID_ALARM_STATUS: ErrorType.UnactionableError,
  UNSUPPORTED_TRIGGER_RECURRENCE: ErrorType.UnactionableError,
  UNAUTHORIZED: ErrorType.UnactionableError,
};

export function mapAlarmsApiErrorToErrorType(error: unknown): ErrorType {
  const code = error instanceof AlarmsApiError ? error.errorMessageCode : undefined;
  // The search narrows a free string to a known code, so the table is never indexed with a text it
  // lacks.
  const known = alarmErrorCodes.find((one) => one === code);
  // The test is on the code, not on the mapped number, because `ScheduledTimeInPast` is 0 and
  // would count as missing. For example, `NOT_FOUND` gives 6, and a code that isn't listed gives
  // 9.
  return known ? ERROR_TYPES[known] : ErrorType.UnknownError;
}
