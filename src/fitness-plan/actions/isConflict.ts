import { ResponseNotOkError } from '#platform/signed-requests';

const CONFLICT = 409;

/** The service knows another plan than the phone does. */
export const isConflict = (error: unknown): boolean =>
  error instanceof ResponseNotOkError && error.status === CONFLICT;
