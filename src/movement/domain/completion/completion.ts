import { dispatch, getActionCreators } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/shared';

import { askForPerson, loadIntoStore } from '../../common/forPerson';
import { log } from '../../common/log';
import type { SessionDataResult } from '../../common/records';
import { showErrorToast } from '../../common/toasts';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { batteryMetricsRecorder } from '../../services/battery';
import { recommendationActions, syncDevice } from '../correctives';
import { sessionDataActions } from '../history';
import { ResultTimeoutError, waitForLateResult, waitForResult } from './waitForResult';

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
    // The running one may be the next already, or none.
    assessmentId: result.id,
  });
}

function tellOfFailure(sessionId: string, error: Error): void {
  // The result may still come: then the next visit shows it.
  sessionDataActions.forgetCachedResults();
  dispatch(getActionCreators().setLatestSessionDataError(error));
  showErrorToast('failed_updating_with_session_data');
  metricsRecordFailure(METHOD);
  if (!(error instanceof ResultTimeoutError)) {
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

async function awaitResult(sessionId: string): Promise<void> {
  braskMetrics.startLatencyTimer(METHOD);
  dispatch(getActionCreators().setLatestSessionDataResultLoading());
  const result = await loadIntoStore(
    'Caught error, showing error toast',
    () => waitForResult(sessionId),
    { keep: keepResult, fail: (error) => tellOfFailure(sessionId, error) },
  );
  await recommendationActions.loadCorrectiveExercisesAndMedia([result]);
}

/** The next visit shows it, and the cards know that there is one. */
async function awaitLateResult(sessionId: string): Promise<void> {
  await askForPerson(() => waitForLateResult(sessionId));
  sessionDataActions.forgetCachedResults();
  const results = await sessionDataActions.loadSessionDataResults({ updatesSelection: true });
  requestFeedReload({ domain: 'Movement' });
  await recommendationActions.loadCorrectiveExercisesAndMedia(results);
}

/** Waits for the result in the background, and tells the store what came of it. */
export function pollForLatestAssessmentSession(sessionId: string): void {
  awaitResult(sessionId)
    .catch((error: unknown) =>
      error instanceof ResultTimeoutError ? awaitLateResult(sessionId) : undefined,
    )
    // All that can go wrong has been told of.
    .catch(() => {});
}

/** Never rejects. */
export async function syncDeviceAndRecordBattery(): Promise<void> {
  void batteryMetricsRecorder.recordBatteryPercentage('endEvaluationSession');
  void batteryMetricsRecorder.recordBatteryConsumption('endEvaluationSession');
  syncDevice();
}
