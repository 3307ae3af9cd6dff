import { createCustomError } from '#platform/utilities';

export const AuthenticationTokenError = createCustomError('AuthenticationTokenError');
export const FetchNetworkError = createCustomError('FetchNetworkError');
export const InternetNotReachableError = createCustomError('InternetNotReachableError');

/** Thrown when the service's answer isn't a receipt. */
export class FetchApiError extends Error {
  readonly status: number;
  /** The answer's body. Undefined if it isn't JSON. */
  readonly jsonResponse: unknown;

  constructor(message: string, status: number, jsonResponse: unknown) {
    super(message);
    this.status = status;
    this.jsonResponse = jsonResponse;
  }
}
