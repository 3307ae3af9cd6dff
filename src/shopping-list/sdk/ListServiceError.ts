import { createCustomError } from '#platform/utilities';

/** How a call of the SDK can fail: the messages by which its callers tell failures apart. */
const STATUS = {
  NETWORK_FAILURE: 'NETWORK_FAILURE',
  AUTHENTICATION_FAILURE: 'AUTHENTICATION_FAILURE',
  UNKNOWN_FAILURE: 'UNKNOWN_FAILURE',
} as const;

export type ListServiceFailure =
  /** No network, no answer in 10 s, 408, 502, 504, or an answer that can't be read. */
  | 'unreachable'
  /** The person's token is refused, a fresh one too, or there's none to be had. */
  | 'unauthorized'
  /** 409: the item has changed since. */
  | 'otherVersion'
  /** The service has answered 404 or 410. */
  | 'gone'
  /** 429 and any other 5xx. */
  | 'unavailable'
  /** Any other refusal. */
  | 'refused';

const statusOf = (kind: ListServiceFailure) => {
  if (kind === 'unreachable') return STATUS.NETWORK_FAILURE;
  return kind === 'unauthorized' ? STATUS.AUTHENTICATION_FAILURE : STATUS.UNKNOWN_FAILURE;
};

export class ListServiceError extends createCustomError('ListServiceError') {
  readonly kind: ListServiceFailure;

  constructor(kind: ListServiceFailure, cause?: unknown) {
    super(statusOf(kind), cause);
    this.kind = kind;
  }
}
