import type { GraphQLErrorEntry } from '#platform/health-data';
import { createCustomError } from '#platform/utilities';

/** The operation failed while the phone had no internet. */
export const NetworkDisconnectedError = createCustomError('NetworkDisconnectedError');

/** The service took too long. It may still have done the work. */
export const ClientSideAPIExecutionTimeoutError = createCustomError(
  'ClientSideAPIExecutionTimeoutError',
);

/** Any other failure. It has the original error's message, and that error as its `cause`. */
export const UnknownApiClientError = createCustomError('UnknownApiClientError');

/** The answer contained errors. Callers get this as the cause of an `UnknownApiClientError`. */
export class MorvaApiError extends Error {
  override name = 'MorvaApiError';
  readonly errors: readonly GraphQLErrorEntry[];

  constructor(errors: readonly GraphQLErrorEntry[]) {
    super(errors.map(({ message }) => message).join('\n'));
    this.errors = errors;
  }
}
