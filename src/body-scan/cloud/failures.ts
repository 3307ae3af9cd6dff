import { ResponseNotOkError, ResponseParseError } from '#platform/signed-requests';
import {
  createCustomError,
  HttpStatusCode,
  isRefusalForGood,
  RetryableError,
  toError,
} from '#platform/utilities';

/** The service refuses what it was sent, and would refuse it again. */
const BadRequestError = createCustomError('BadRequestError');

/** Another attempt can't help: what was sent is wrong, or the session and its files are gone. */
export const isFinal = (status: number): boolean =>
  isRefusalForGood(status) || status === HttpStatusCode.NOT_FOUND;

export const retryable = (error: unknown): RetryableError =>
  new RetryableError(toError(error).message, 'CLIENT_ERROR', error);

/** Whatever has kept a request from its answer may have passed by the next attempt. */
export async function reach<Answer>(request: () => Promise<Answer>): Promise<Answer> {
  try {
    return await request();
  } catch (error) {
    throw retryable(error);
  }
}

/** A fault of the service itself may be about what it was sent. All else that isn't final may pass. */
export function requireSuccess({ ok, status }: Pick<Response, 'ok' | 'status'>): void {
  if (ok) return;
  const message = status < HttpStatusCode.INTERNAL_SERVER_ERROR ? 'Bad Request' : 'Service Fault';
  if (isFinal(status)) throw new BadRequestError(message);
  const isFault = status === HttpStatusCode.INTERNAL_SERVER_ERROR;
  throw new RetryableError(message, isFault ? 'SERVICE_ERROR' : 'SERVICE_OUT_OF_REACH');
}

/** For who decides by themselves what is worth another attempt. */
export const withoutRepeating = {
  attempts: 1,
  onFailure(error: unknown): never {
    if (error instanceof ResponseNotOkError) requireSuccess({ ok: false, status: error.status });
    // The cause is the phone's own error.
    throw error instanceof ResponseParseError ? error : retryable(toError(error).cause ?? error);
  },
};
