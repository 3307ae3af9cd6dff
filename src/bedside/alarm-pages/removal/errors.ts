import { createCustomError } from '#platform/utilities';

/** The service has refused, with this status. */
class StatusError extends Error {
  readonly errorMessageCode: number;

  constructor(message: string, status: number) {
    super(message);
    this.errorMessageCode = status;
  }
}

export class DeregisterDeviceApiRetryableError extends StatusError {
  override name = 'DeregisterDeviceApiRetryableError';
}
export class DeregisterDeviceApiAuthError extends StatusError {
  override name = 'DeregisterDeviceApiAuthError';
}
class DeregisterDeviceApiUserError extends StatusError {
  override name = 'DeregisterDeviceApiUserError';
}
const DeregisterDeviceApiUnknownError = createCustomError('DeregisterDeviceApiUnknownError');
export const AuthenticationTokenError = createCustomError('AuthenticationTokenError');
export const FetchNetworkError = createCustomError('FetchNetworkError');

interface Refusal {
  message: string;
  /** The body of the answer. Undefined if it was no JSON. */
  jsonResponse?: { status: number; type?: string };
}

const isRetryableError = (status: number) => [500, 503, 429].includes(status);
const isAuthError = (status: number) => [401, 403].includes(status);
const isBadRequestError = (status: number) => status === 400;

export function createDeregisterDeviceApiError({ message, jsonResponse }: Refusal): Error {
  if (!jsonResponse) return new DeregisterDeviceApiUnknownError(message);

  const { status, type } = jsonResponse;
  if (isRetryableError(status)) return new DeregisterDeviceApiRetryableError(message, status);
  if (isAuthError(status)) return new DeregisterDeviceApiAuthError(message, status);
  if (isBadRequestError(status) || type === 'BAD_REQUEST') {
    return new DeregisterDeviceApiUserError(message, status);
  }
  return new DeregisterDeviceApiUnknownError(message);
}
