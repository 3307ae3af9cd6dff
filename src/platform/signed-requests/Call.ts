import type { MetricRecorder } from '#platform/metrics';

import type { IdentityPool, RequestParts } from './OperationDescription';

/** A single call of an operation. Each attempt calls the functions that may fail. */
export interface Call {
  name: string;
  callerId: string;
  method: string;
  path: string;
  logTag: string;
  metrics: MetricRecorder;
  parts: RequestParts;
  getHost: () => string;
  getApiKey?: () => string;
  authorize?: () => Promise<Record<string, string>>;
  attempts: number;
  getTimeLimitMs: () => number;
  /**
   * Throws if the person for whom the call began has left, unless the call belongs to nobody or
   * names its person.
   */
  ensureSamePerson: () => void;
  /** Gets the identity pool. Without one, the request has a person's token. */
  getPool: () => IdentityPool | undefined;
}
