import type { SessionStatus } from '../../common/enums';
import { notBuiltYet } from '../../common/notBuiltYet';
import type { SessionDataResult } from '../../common/records';

/** How far the service is with a session's films. */
export const pollGetSessionStatus = (_sessionId: string): Promise<SessionStatus> => notBuiltYet();

/** Null if the service has no result of that session. */
export const pollLatestSession = (_sessionId: string): Promise<SessionDataResult | null> =>
  notBuiltYet();

/** This week's corrective set. */
export const getNextRecommendedSetId = (): Promise<string> => notBuiltYet();
