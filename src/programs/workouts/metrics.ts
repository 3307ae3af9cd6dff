import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

export const LabsWorkoutDetailPageMetrics = createMetrics({
  serviceName: 'LabsWorkoutDetailPage',
  metrics: {
    CompleteLabsWorkout: DECORATED_METRICS,
    CompleteLabsWorkoutFromWorkoutCompleted: DECORATED_METRICS,
    CompleteLabsWorkoutFromMediaPlayerChanged: DECORATED_METRICS,
    CompleteLabsWorkoutFromCompleteWorkoutButtonClicked: DECORATED_METRICS,
    CompleteLabsWorkoutFromLeaveWorkoutButtonClicked: DECORATED_METRICS,
    UiSyncManager: ['SuccessRate', 'IsSyncUiSyncManagerAvailable'],
    ResultsModalResolver: [
      'SuccessRate',
      'uiUpdateListenerComplete',
      'asyncPendingDone',
      'timeoutResolved',
    ],
    ResultActivitySync: ['SuccessRate'],
  },
});

export const InteractiveWorkoutDetailPageMetrics = createMetrics({
  serviceName: 'InteractiveWorkoutDetailPage',
  metrics: { CompleteInteractiveWorkout: ['Latency'], ValidateParameters: ['SuccessRate'] },
});
