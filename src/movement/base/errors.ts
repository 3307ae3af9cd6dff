import { createCustomError } from '#platform/utilities';

/** The session couldn't go on. `statusCode` is the service's answer, if there was one. */
export class SessionManagerException extends createCustomError('SessionManagerException') {
  readonly statusCode: number | undefined;

  constructor(message: string, statusCode?: number) {
    super(message);
    this.statusCode = statusCode;
  }
}

/** A film couldn't be loaded. */
export const VideoManagerException = createCustomError('VideoManagerException');
export const GetPersonException = createCustomError('GetPersonException');
/** The store lacks data for this step, since the person has left meanwhile. */
export const BraskStateEntryNotFound = createCustomError('BraskStateEntryNotFound');
