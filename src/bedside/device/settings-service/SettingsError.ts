import { createCustomError } from '#platform/utilities';

/** Failures of the device's settings that a person can do something about. */
export const ERROR_CODE = {
  DEVICE_UNREACHABLE: 'DEVICE_UNREACHABLE',
  NETWORK_UNAVAILABLE: 'NETWORK_UNAVAILABLE',
} as const;

/** The code of a failure, which is also its name in metrics. */
export type SettingsErrorCode = keyof typeof ERROR_CODE | 'UNKNOWN';

export class SettingsError extends createCustomError('SettingsError') {
  readonly errorCode: SettingsErrorCode;

  constructor(errorCode: SettingsErrorCode, message: string, cause?: unknown) {
    super(message, cause);
    this.errorCode = errorCode;
  }
}

/** The code of any error that a change of a setting has caused. */
export const getSettingsErrorCode = (error: unknown): SettingsErrorCode =>
  error instanceof SettingsError ? error.errorCode : 'UNKNOWN';
