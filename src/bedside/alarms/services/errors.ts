import { createCustomError } from '#platform/utilities';

/** The alarm service has refused. */
export class AlarmsApiError extends createCustomError('AlarmsApiError') {
  readonly errorMessageCode: string | undefined;

  constructor(message: string, errorMessageCode?: string) {
    super(message);
    this.errorMessageCode = errorMessageCode;
  }
}

/** The lighting service has refused. */
export class WakeLightSettingsApiError extends createCustomError('WakeLightSettingsApiError') {
  readonly responseErrorType: string | undefined;

  constructor(message: string, responseErrorType?: string) {
    super(message);
    this.responseErrorType = responseErrorType;
  }
}

/** The device settings service has refused. */
export class OrvelSettingsApiError extends createCustomError('OrvelSettingsApiError') {
  readonly responseErrorType: string | undefined;

  constructor(message: string, responseErrorType?: string) {
    super(message);
    this.responseErrorType = responseErrorType;
  }
}

export class AlarmDefaultPersonApiError extends createCustomError('AlarmDefaultPersonApiError') {
  readonly errorMessageCode: string | undefined;

  constructor(message: string, errorMessageCode?: string) {
    super(message);
    this.errorMessageCode = errorMessageCode;
  }
}

/** What went wrong with an alarm. Metrics carry the numbers. */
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
export type ErrorType = (typeof ErrorType)[keyof typeof ErrorType];

export function mapAlarmsApiErrorToErrorType(_error: unknown): ErrorType {
  // Not built yet.
  return ErrorType.UnknownError;
}
