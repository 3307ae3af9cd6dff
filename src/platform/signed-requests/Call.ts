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
  getParts: () => RequestParts;
  getHost: () => string;
  getApiKey?: () => string;
  attempts: number;
  getTimeLimitMs: () => number;
  /** Without a pool, the request carries the current person's token. */
  getPool: () => IdentityPool | undefined;
}
