import { PfpLog } from './log';
import { fitRecMetrics } from './metrics';

/** For what should never be, and has a way on. The name says what it was, and where. */
export function recordUnexpectedError(name: string): void {
  PfpLog.error(`Unexpected error: ${name}`);
  fitRecMetrics.recordError('UnexpectedError', name);
}
