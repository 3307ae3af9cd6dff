import { createCustomError } from '#platform/utilities';

/** The failures of the device's settings that a person can do something about. */
export const ERROR_CODE = {
  DEVICE_UNREACHABLE: 'DEVICE_UNREACHABLE',
  NETWORK_UNAVAILABLE: 'NETWORK_UNAVAILABLE',
} as const;

/** Also the name under which a failure is counted. */
export type SettingsErrorCode = keyof typeof ERROR_CODE | 'UNKNOWN';

export class SettingsError extends createCustomError('SettingsError') {
  readonly errorCode: SettingsErrorCode;

  constructor(errorCode: SettingsErrorCode, message: string, cause?: unknown) {
    super(message, cause);
    this.errorCode = errorCode;
  }
}

/** Of whatever a change of a setting has rejected with. */
export const getSettingsErrorCode = (error: unknown): SettingsErrorCode =>
  error instanceof SettingsError ? error.errorCode : 'UNKNOWN';
