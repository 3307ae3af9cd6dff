import { dispatch, getActionCreators } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/for-workouts';

import { loadIntoStore } from '../../base/forPerson';
import { log } from '../../base/log';
import type { SessionDataResult } from '../../base/records';
import { createMovementMemory } from '../../base/resultCache';
import { showErrorToast } from '../../base/toasts';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { batteryMetricsRecorder } from '../../services/battery';
import { forgetFilmedAssessment, noteSent } from '../../services/upload';
import { recommendationActions, syncDevice } from '../correctives';
import { sessionDataActions } from '../history';
import {
  LateResultError,
  UnscoredError,
  waitForLateResult,
  waitForResult,
  shownSessions,
} from './waitForResult';

const METHOD = 'getSessionDataResultsAfterAssessment';

function keepResult(result: SessionDataResult): void {
  if (result.sessionSummary.totalScore === 0) {
    log.warn('Assessment session with no movement');
    braskMetrics.recordCounter('noMovementSession', 'Count');
  }
  sessionDataActions.addNewResult(result);
  metricsRecordSuccess(METHOD);
  braskMetrics.stopTimerAndRecordForegroundOnlyLatency(METHOD);
  braskMetrics.stopTimerAndRecordForegroundOnlyLatency('BraskWaitingForResultIdleTime');
  braskAnalyticsEventLogger.logAssessmentEnrichedAnalyticsEvent('brask_assessment_got_results', {
    // The result's own id, as the running assessment may be the next one.
    assessmentId: result.id,
  });
}

function countFailure(sessionId: string, error: Error): void {
  metricsRecordFailure(METHOD);
  if (!(error instanceof LateResultError)) {
    braskMetrics.recordError(METHOD, error);
    return;
  }
  braskAnalyticsEventLogger.logAnalyticsEvent('brask_failed_getting_results', {
    assessmentId: sessionId,
  });
  braskAnalyticsEventLogger.recordCounterEngagementEvents(
    'failed_getting_results',
    'FailureAssessment',
  );
}

function setLatestError(error: Error): void {
  dispatch(getActionCreators().setLatestSessionDataError(error));
}

/** Says that all is filmed after the person has left, and that the result comes later. */
export function noteLateResult(): void {
  setLatestError(new LateResultError('Its films are still being sent'));
}

/**
 * Tells people who have left the assessment that there is no score. Its pages tell everybody else.
 */
export function tellUnscored(error = new UnscoredError("An exercise couldn't be read")): void {
  setLatestError(error);
  showErrorToast('result_unscored');
}

async function awaitResult(sessionId: string, fail: (error: Error) => void): Promise<void> {
  braskMetrics.startLatencyTimer(METHOD);
  dispatch(getActionCreators().setLatestSessionDataResultLoading());
  const result = await loadIntoStore('No result yet', () => waitForResult(sessionId), {
    keep: keepResult,
    fail(error) {
      countFailure(sessionId, error);
      // The result may still come, so the next visit asks for it again.
      sessionDataActions.forgetCachedResults();
      fail(error);
    },
  });
  await recommendationActions.loadCorrectiveExercisesAndMedia([result]);
}

const lateSessions = createMovementMemory(() => new Set<string>());

/** Waits for a late result. The next visit shows it, and the cards know that there is one. */
async function awaitLateResult(sessionId: string, fail: (error: Error) => void): Promise<void> {
  const awaited = lateSessions.get();
  if (awaited.has(sessionId)) throw new LateResultError('It is waited for already');
  awaited.add(sessionId);
  const wait = async () => waitForLateResult(sessionId, await noteSent(sessionId));
  await loadIntoStore('The result stays away', wait, {
    keep: sessionDataActions.forgetCachedResults,
    fail,
  });
  const results = await sessionDataActions.loadSessionDataResults();
  requestFeedReload({ domain: 'Movement' });
  await recommendationActions.loadCorrectiveExercisesAndMedia(results);
}

/**
 * Waits for the result in the background, and tells the store what came of it. The person is told
 * if there will be none, unless a page shows that.
 */
export function pollForLatestAssessmentSession(
  sessionId: string,
  { isWatched = true }: { isWatched?: boolean } = {},
): void {
  const fail = (error: Error) =>
    error instanceof UnscoredError && !shownSessions.has(sessionId)
      ? tellUnscored(error)
      : setLatestError(error);

  async function wait(): Promise<void> {
    try {
      if (isWatched) return await awaitResult(sessionId, fail);
      noteLateResult();
    } catch (error) {
      if (!(error instanceof LateResultError)) throw error;
    }
    await awaitLateResult(sessionId, fail);
  }

  wait()
    .catch((error: unknown) => {
      // After any other error, the next run asks again.
      if (!(error instanceof UnscoredError)) throw error;
    })
    .then(() => forgetFilmedAssessment(sessionId))
    // Every failure has been reported already.
    .catch(() => {});
}

/** Never rejects. */
export async function syncDeviceAndRecordBattery(): Promise<void> {
  void batteryMetricsRecorder.recordBatteryPercentage('endEvaluationSession');
  void batteryMetricsRecorder.recordBatteryConsumption('endEvaluationSession');
  syncDevice();
}
