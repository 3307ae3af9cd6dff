import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics } from '#movement/shared';

import type { SessionDataResult } from '../../common/records';
import { useSessionResult, type SessionResult } from '../../domain/completion';
import { sessionDataActions } from '../../domain/history';

/** Selects it once. From there, the person may page on. */
export function useFirstSelection(result: SessionDataResult | undefined): void {
  const select = useEffectEvent(() => {
    if (!result) return;
    const { selectedSessionDataResult: selected, sessionDataResults: results } =
      getState().braskDomain?.sessionDataResultsState ?? {};
    if (result.id !== selected?.id) {
      dispatch(getActionCreators().setSelectedSessionDataResult(result));
    }
    // The list is older than the result. The one before it may be missing too.
    if (results && !results.some(({ id }) => id === result.id)) {
      sessionDataActions.loadSessionDataResults().catch(() => {});
    }
  });
  // Before anything is painted, or another result would flash by.
  useLayoutEffect(() => select(), [result?.id]);
}

/** Shows the result of that session as soon as there is one. */
export function useAskedSession(sessionId: string, isNew: boolean): SessionResult['status'] {
  const answer = useSessionResult(sessionId);
  useFirstSelection(answer.status === 'loaded' ? answer.result : undefined);

  const isWaiting = isNew && answer.status === 'awaited';
  useEffect(() => {
    // The result stops it.
    if (isWaiting) braskMetrics.startLatencyTimer('BraskWaitingForResultIdleTime');
  }, [isWaiting]);

  return answer.status;
}
