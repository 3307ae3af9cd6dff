import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';

import { type SessionResult, UnscoredError, useSessionResult } from '../../assessments/completion';
import { sessionDataActions } from '../../assessments/history';
import type { SessionDataResult } from '../../base/records';
import { braskAnalyticsEventLogger } from '../../services/analytics';

/** Selects the result once. From there, the person can page on. */
export function useFirstSelection(result: SessionDataResult | undefined): void {
  const select = useEffectEvent(() => {
    if (!result) return;
    const { selectedSessionDataResult: selected, sessionDataResults: results } =
      getState().braskDomain?.sessionDataResultsState ?? {};
    if (result.id !== selected?.id) {
      dispatch(getActionCreators().setSelectedSessionDataResult(result));
    }
    // The list is older than the result, and may lack the one before it as well.
    if (results && !results.some(({ id }) => id === result.id)) {
      sessionDataActions.loadSessionDataResults().catch(() => {});
    }
  });
  // A layout effect runs before anything is painted. Otherwise another result would flash by.
  useLayoutEffect(() => select(), [result?.id]);
}

/** The state of a result. After "failed" it may still come, but never after "unscored". */
export type AskedStatus = SessionResult['status'] | 'unscored';

/** Shows a session's result as soon as there is one. */
export function useAskedSession(sessionId: string, isNew: boolean): AskedStatus {
  const answer = useSessionResult(sessionId, isNew);
  useFirstSelection(answer.status === 'loaded' ? answer.result : undefined);

  const isWaiting = isNew && answer.status === 'awaited';
  useEffect(() => {
    // The timer stops when the result comes.
    if (isWaiting) braskMetrics.startLatencyTimer('BraskWaitingForResultIdleTime');
  }, [isWaiting]);

  const isSeen = isNew && answer.status === 'loaded';
  useEffect(() => {
    if (isSeen) braskAnalyticsEventLogger.logNewAssessmentResultsAnalyticsEvent(sessionId);
  }, [isSeen, sessionId]);

  if (answer.status !== 'failed') return answer.status;
  return answer.error instanceof UnscoredError ? 'unscored' : 'failed';
}
