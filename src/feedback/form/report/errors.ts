import { createCustomError } from '#platform/utilities';

export const AuthenticationTokenError = createCustomError('AuthenticationTokenError');
export const FetchNetworkError = createCustomError('FetchNetworkError');
export const InternetNotReachableError = createCustomError('InternetNotReachableError');

/** The service has answered, but not with a receipt. */
export class FetchApiError extends Error {
  readonly status: number;
  /** Missing where the body is no JSON. */
  readonly jsonResponse: unknown;

  constructor(message: string, status: number, jsonResponse: unknown) {
    super(message);
    this.status = status;
    this.jsonResponse = jsonResponse;
  }
}
