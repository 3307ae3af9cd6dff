/** The cause of the failure. "Other" means that it isn't known. */
type DeviceApiErrorKind = 'Network' | 'Other';

/** Thrown when an operation on a device, such as "Deregistration", has failed. */
export class DeviceApiError extends Error {
  override name = 'DeviceApiError';
  readonly operation: string;
  readonly kind: DeviceApiErrorKind;

  constructor(message: string, operation: string, kind: DeviceApiErrorKind) {
    super(message);
    this.operation = operation;
    this.kind = kind;
  }
}

export function deregistrationError(message: string, kind: DeviceApiErrorKind = 'Other') {
  return new DeviceApiError(message, 'Deregistration', kind);
}
