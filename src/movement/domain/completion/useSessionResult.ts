import type { SessionDataResult } from '../../common/records';

/** "awaited" also covers a result that the service hasn't finished. */
export type SessionResult =
  | { status: 'awaited' }
  | { status: 'loaded'; result: SessionDataResult }
  | { status: 'failed'; error: Error };

/** The stored result of that session, or what the service says of it. */
export const useSessionResult = (_sessionId: string): SessionResult => ({
  status: 'failed',
  error: new Error('Not built yet'),
});
