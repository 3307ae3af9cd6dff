import { createCustomError } from '#platform/utilities';

/** There was no answer, and the phone is offline. */
export const FetchNetworkError = createCustomError('FetchNetworkError');
/** There was no answer, though the phone is online. */
export const FetchUnknownError = createCustomError('FetchUnknownError');
export const ResponseParseError = createCustomError('ResponseParseError');
export const BuildRequestError = createCustomError('BuildRequestError');
export const GetQsnIdenzaCredentialsError = createCustomError('GetQsnIdenzaCredentialsError');
export const GetAccessTokenError = createCustomError('GetAccessTokenError');

export class ResponseNotOkError extends createCustomError('ResponseNotOkError') {
  readonly status: number;
  /** The text of the service's answer. */
  readonly text: string;

  constructor(message: string, status: number, text = '') {
    super(message);
    this.status = status;
    this.text = text;
  }
}
