import { useCallback, useEffect } from 'react';

import { getState, useStoreSelector, type RootDomainState } from '#core/store';
import { useAsyncLoader } from '#platform/loading';

import type { SessionDataResult } from '../../base/records';
import { pollLatestSession } from '../history';
import { isAwaited, UnscoredError, waitForResult, shownSessions } from './waitForResult';

/** "awaited" also covers a result that the service hasn't finished. */
export type SessionResult =
  | { status: 'awaited' }
  | { status: 'loaded'; result: SessionDataResult }
  | { status: 'failed'; error: Error };

const findStored = ({ braskDomain }: RootDomainState, sessionId: string) =>
  braskDomain?.sessionDataResultsState.sessionDataResults?.find(({ id }) => id === sessionId);

async function findResult(sessionId: string): Promise<SessionResult> {
  try {
    const known =
      findStored(getState(), sessionId) ??
      (isAwaited(sessionId) ? null : await pollLatestSession(sessionId));
    return { status: 'loaded', result: known ?? (await waitForResult(sessionId)) };
  } catch (error) {
    // After any other error, another try may help.
    if (error instanceof UnscoredError) return { status: 'failed', error };
    throw error;
  }
}

/**
 * Gives the stored result of a session, or what the service says about it. A new one is also waited
 * for in the background, which goes on when the page has given up.
 */
export function useSessionResult(sessionId: string, isNew = true): SessionResult {
  const stored = useStoreSelector((state) => findStored(state, sessionId));
  const latestError = useStoreSelector(
    ({ braskDomain }) => braskDomain?.sessionDataResultsState.latestSessionDataError,
  );
  // A stored result is loaded too, as it may leave the list while it's shown.
  const { value: found, error } = useAsyncLoader(
    useCallback(() => findResult(sessionId), [sessionId]),
  );
  const isUnscored = found?.status === 'failed';
  useEffect(() => {
    shownSessions.add(sessionId);
    return () => {
      // Whoever has read here that there is no score isn't told again.
      if (!isUnscored) shownSessions.delete(sessionId);
    };
  }, [sessionId, isUnscored]);

  if (stored) return { status: 'loaded', result: stored };
  if (error) return { status: 'failed', error: (isNew && latestError) || error };
  return found ?? { status: 'awaited' };
}
