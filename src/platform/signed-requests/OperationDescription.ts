import type * as v from 'valibot';

import type { MetricRecorder } from '#platform/metrics';

export const requestMethods = {
  GET: 'GET',
  POST: 'POST',
  PUT: 'PUT',
  PATCH: 'PATCH',
  DELETE: 'DELETE',
} as const;

export interface IdentityPool {
  /** The pool's id: the region, a colon and a UUID. */
  id: string;
  region: string;
}

/** The parts of a request that depend on the call. */
export interface RequestParts {
  /** The end of the path, which is added unchanged. Values in it have to be encoded already. */
  path?: string;
  /** The body as JSON text. */
  body?: string;
  /**
   * The person whose token the request has, for data that has waited in an outbox. By default, it's
   * the current person.
   */
  personId?: string;
  /** Additional headers. Their names have to be in lower case. */
  headers?: Readonly<Record<string, string>>;
  /** A signal that aborts the request, or prevents it. */
  signal?: AbortSignal;
}

export interface OperationDescription<Args extends unknown[], Answer> {
  method: keyof typeof requestMethods;
  /** The operation's name in logs, metrics, errors and `networkDebugConfiguration`. */
  name: string;
  path: string;
  /** Creates the request from the call's arguments, without the caller's id. */
  onArgs: (...args: Args) => RequestParts;
  /**
   * The schema of the answer's JSON body. Without it the body isn't read, so it may contain
   * anything.
   */
  answer?: v.GenericSchema<unknown, Answer>;
  /** Called with the headers and the status of each successful answer. */
  onHeaders?: (headers: Headers, status: number) => void;
  /** Called after a failure. It throws the error that the caller gets instead. */
  onFailure?: (error: unknown) => never;
  /**
   * Gets the caller's API key from the build settings. It's sent together with the person's token.
   */
  getApiKey?: () => string;
  /** Gets the headers that replace the person's token. It's called for each attempt. */
  authorize?: () => Promise<Record<string, string>>;
  /**
   * How often the request is sent at most. The default is `MOST_ATTEMPTS`. Use 1 for what must not
   * happen twice, and where the caller repeats it.
   */
  attempts?: number;
  /** Gets the time limit of all attempts together. By default, it's `ANSWER_LIMIT_MS`. */
  getTimeLimitMs?: () => number;
  /** The recorder for "Retry" and "getQsnIdenzaCredentials". By default, it's this folder's own. */
  metrics?: MetricRecorder;
}
