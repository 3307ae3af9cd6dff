import { useEffect, useState } from 'react';

import { getState, useStoreSelector, type RootDomainState } from '#core/store';
import { toError } from '#platform/utilities';

import type { SessionDataResult } from '../../common/records';
import { pollLatestSession } from '../history';
import { isAwaited, waitForResult } from './waitForResult';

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
    return { status: 'failed', error: toError(error) };
  }
}

/** The stored result of that session, or what the service says of it. */
export function useSessionResult(sessionId: string): SessionResult {
  const stored = useStoreSelector((state) => findStored(state, sessionId));
  // Also of a stored one: it may leave the list while it's shown.
  const [found, setFound] = useState<{ sessionId: string; outcome: SessionResult }>();

  useEffect(() => {
    let isWanted = true;
    void findResult(sessionId).then((outcome) => {
      if (isWanted) setFound({ sessionId, outcome });
    });
    return () => {
      isWanted = false;
    };
  }, [sessionId]);

  if (stored) return { status: 'loaded', result: stored };
  return found?.sessionId === sessionId ? found.outcome : { status: 'awaited' };
}
