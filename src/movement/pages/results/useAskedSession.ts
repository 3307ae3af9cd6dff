import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { dispatch, getActionCreators, getState, useStoreSelector } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';

import { type SessionResult, UnscoredError, useSessionResult } from '../../assessments/completion';
import { sessionDataActions } from '../../assessments/history';
import type { SessionDataResult } from '../../base/records';
import { braskAnalyticsEventLogger } from '../../services/analytics';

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

/** "failed" may still come, and "unscored" never will. */
export type AskedStatus = SessionResult['status'] | 'unscored';

/** Shows the result of that session as soon as there is one. */
export function useAskedSession(sessionId: string, isNew: boolean): AskedStatus {
  const answer = useSessionResult(sessionId);
  useFirstSelection(answer.status === 'loaded' ? answer.result : undefined);
  const latestError = useStoreSelector(
    ({ braskDomain }) => braskDomain?.sessionDataResultsState.latestSessionDataError,
  );

  const isWaiting = isNew && answer.status === 'awaited';
  useEffect(() => {
    // The result stops it.
    if (isWaiting) braskMetrics.startLatencyTimer('BraskWaitingForResultIdleTime');
  }, [isWaiting]);

  const isSeen = isNew && answer.status === 'loaded';
  useEffect(() => {
    if (isSeen) braskAnalyticsEventLogger.logNewAssessmentResultsAnalyticsEvent(sessionId);
  }, [isSeen, sessionId]);

  if (answer.status !== 'failed') return answer.status;
  // A new one is waited for longer than this page does it.
  const error = (isNew && latestError) || answer.error;
  return error instanceof UnscoredError ? 'unscored' : 'failed';
}
