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
  /** The region, a colon and a UUID. */
  id: string;
  region: string;
}

/** What one call adds to its operation's request. */
export interface RequestParts {
  /** Appended to the operation's path as it is: whoever puts values into it encodes them. */
  path?: string;
  /** JSON text. */
  body?: string;
  /** Whose token the request carries, for what has waited in an outbox. Else the current person's. */
  personId?: string;
  /** Beside those of every request. Their names are in lower case. */
  headers?: Readonly<Record<string, string>>;
  /** Ends the request, and sends none once it's aborted. */
  signal?: AbortSignal;
}

export interface OperationDescription<Args extends unknown[], Answer> {
  method: keyof typeof requestMethods;
  /** Names the operation in logs, metrics, errors and `networkDebugConfiguration`. */
  name: string;
  path: string;
  /** Gets the call's arguments that follow the caller's id. */
  onArgs: (...args: Args) => RequestParts;
  /** The form of the answer's JSON body. Without it nobody reads the body: it may hold anything. */
  answer?: v.GenericSchema<unknown, Answer>;
  /** Hears the headers of each answer that is OK, and which of those statuses it has. */
  onHeaders?: (headers: Headers, status: number) => void;
  /** Throws the error that the caller is to get in this one's place. */
  onFailure?: (error: unknown) => never;
  /** The key of the caller, beside the person's token, from the build's settings. */
  getApiKey?: () => string;
  /** The headers that the service asks for in place of the person's token, for each attempt. */
  authorize?: () => Promise<Record<string, string>>;
  /**
   * How often the request is sent at most. The default is 2. Use 1 for what must not happen twice, and
   * where the caller repeats it.
   */
  attempts?: number;
  /** For each attempt, if not `ANSWER_LIMIT_MS`. */
  getTimeLimitMs?: () => number;
  /** Where "Retry" and "getQsnIdenzaCredentials" are recorded, if not under this room's service. */
  metrics?: MetricRecorder;
}
