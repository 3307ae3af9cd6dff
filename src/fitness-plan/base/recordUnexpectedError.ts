import { PfpLog } from './log';
import { fitRecMetrics } from './metrics';

/**
 * Records a state that should never occur, but doesn't stop the application. The name says what it
 * was, and where.
 */
export function recordUnexpectedError(name: string): void {
  PfpLog.error(`Unexpected error: ${name}`);
  fitRecMetrics.recordError('UnexpectedError', name);
}
