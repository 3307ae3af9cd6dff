import { ResponseNotOkError, ResponseParseError } from '#platform/signed-requests';
import { createCustomError, HttpStatusCode, RetryableError, toError } from '#platform/utilities';

/** The service refuses what it was sent, and would refuse it again. */
const BadRequestError = createCustomError('BadRequestError');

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

/** Above a fault of the service itself are those of the way to it, or of the moment. */
export function requireSuccess({ ok, status }: Pick<Response, 'ok' | 'status'>): void {
  if (ok) return;
  if (status < HttpStatusCode.INTERNAL_SERVER_ERROR) throw new BadRequestError('Bad Request');
  const isOutOfReach = status > HttpStatusCode.INTERNAL_SERVER_ERROR;
  throw new RetryableError(
    'Service Fault',
    isOutOfReach ? 'SERVICE_OUT_OF_REACH' : 'SERVICE_ERROR',
  );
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
