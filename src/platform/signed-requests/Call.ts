import type { MetricRecorder } from '#platform/metrics';

import type { IdentityPool, RequestParts } from './OperationDescription';

/** One call of an operation. What may fail is asked for by each attempt. */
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
  /** Throws once the person for whom the call began has left, unless it's nobody's or names them. */
  ensureSamePerson: () => void;
  /** Without a pool, the request carries a person's token. */
  getPool: () => IdentityPool | undefined;
}
