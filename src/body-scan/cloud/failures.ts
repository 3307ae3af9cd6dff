import { ResponseNotOkError, ResponseParseError } from '#platform/signed-requests';
import {
  createCustomError,
  HttpStatusCode,
  isRefusalForGood,
  RetryableError,
  toError,
} from '#platform/utilities';

/** The service has refused the content of a request, and would refuse it again. */
const BadRequestError = createCustomError('BadRequestError');

/**
 * Whether another attempt is useless: the content is wrong, or the session and its files are gone.
 */
export const isFinal = (status: number): boolean =>
  isRefusalForGood(status) || status === HttpStatusCode.NOT_FOUND;

export const retryable = (error: unknown): RetryableError =>
  new RetryableError(toError(error).message, 'CLIENT_ERROR', error);

/** Makes a request. If there is no answer, the failure counts as temporary. */
export async function reach<Answer>(request: () => Promise<Answer>): Promise<Answer> {
  try {
    return await request();
  } catch (error) {
    throw retryable(error);
  }
}

/**
 * Throws unless the answer is a success. A fault of the service itself may be due to the content.
 * Other failures that aren't final are temporary.
 */
export function requireSuccess({ ok, status }: Pick<Response, 'ok' | 'status'>): void {
  if (ok) return;
  const message = status < HttpStatusCode.INTERNAL_SERVER_ERROR ? 'Bad Request' : 'Service Fault';
  if (isFinal(status)) throw new BadRequestError(message);
  const isFault = status === HttpStatusCode.INTERNAL_SERVER_ERROR;
  throw new RetryableError(message, isFault ? 'SERVICE_ERROR' : 'SERVICE_OUT_OF_REACH');
}

/** Options for requests whose callers decide themselves what is worth another attempt. */
export const withoutRepeating = {
  attempts: 1,
  onFailure(error: unknown): never {
    if (error instanceof ResponseNotOkError) requireSuccess({ ok: false, status: error.status });
    // The error's cause is the phone's own error.
    throw error instanceof ResponseParseError ? error : retryable(toError(error).cause ?? error);
  },
};
