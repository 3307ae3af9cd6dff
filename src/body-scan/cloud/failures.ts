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

export function requireSuccess({ ok, status }: Response): void {
  if (ok) return;
  throw status < HttpStatusCode.INTERNAL_SERVER_ERROR
    ? new BadRequestError('Bad Request')
    : new RetryableError('Service Fault', 'SERVICE_ERROR');
}
