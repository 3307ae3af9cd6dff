/*
 * Gives the kinds of push failure their own classes, so that callers can tell them apart.
 */
import { createCustomError } from '#platform/utilities';

export const MapTokenError = createCustomError('MapTokenError');
export const EndpointIdError = createCustomError('EndpointIdError');
export const DeserializationError = createCustomError('DeserializationError');
/** A temporary failure of the service. */
export const RetryableError = createCustomError('RetryableHttpError');

/**
 * Stands for refusals below 500 except 429. updatePreferences returns its status instead of
 * throwing.
 */
export class CustomHttpError extends Error {
  override name = 'CustomHttpError';
  readonly status: number;

  constructor(message: string, status: number) {
    super(message);
    this.status = status;
  }
}
