import { createMetrics, type MetricRecorder } from '#platform/metrics';

const TIMED = ['SuccessRate', 'Latency'] as const;

export const activityScoreGoalsApiMetrics = createMetrics({
  serviceName: 'ActivityScoreGoalsApi',
  metrics: {
    setWeeklyScore: TIMED,
    getWeeklyScore: TIMED,
    deleteWeeklyScore: TIMED,
    uiSyncDurationAfterGoalUpdate: TIMED,
    uiSyncDurationAfterGoalDeleted: TIMED,
    uiResyncDurationAfterGoalUpdate: TIMED,
    uiResyncDurationAfterGoalDeleted: TIMED,
    uiResyncTotalDuration: TIMED,
    deleteWithNoVersion: ['SuccessRate'],
  },
});

export const activityScoreGoalModalMetrics = createMetrics({
  serviceName: 'ActivitySetWeeklyScoreGoalModal',
  metrics: { setWeeklyScore: TIMED, resetWeeklyScore: TIMED, learnMore: ['Count'] },
});

/**
 * Runs an operation and records how it ends. If it succeeds in the foreground, the time it took is
 * recorded too.
 */
export async function measured<Result>(
  metrics: MetricRecorder,
  name: string,
  work: () => Promise<Result>,
): Promise<Result> {
  metrics.startLatencyTimer(name);
  try {
    const result = await work();
    metrics.recordCounter(name, 'SuccessRate', 1);
    metrics.stopTimerAndRecordForegroundOnlyLatency(name);
    return result;
  } catch (error) {
    metrics.recordCounter(name, 'SuccessRate', 0);
    metrics.clearLatencyStartEvent(name);
    if (error instanceof Error) metrics.recordError(name, error);
    throw error;
  }
}
