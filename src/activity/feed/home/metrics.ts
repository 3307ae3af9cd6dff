/*
 * Creates the logger and the metrics recorder that the home feed's cards share. Callers pass the
 * metric names as text, so a name changed here must change there too: `createGoalCards` even
 * builds some, by adding `Latency` to its step.
 */
import { createMetrics } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

export const log = createLogger('ActivityHomePage');

export const homeFeedMetricsRecorder = createMetrics({
  serviceName: 'ActivityHomeFeed',
  metrics: {
    yieldWorkoutCards: ['Count'],
    workoutCardClick: ['Count'],
    pinnedBiometricClickedScore: ['Count'],
    pinnedBiometricClickedSteps: ['Count'],
    pinnedBiometricClickedCalories: ['Count'],
    workoutCardDeleted: ['Count'],
    workoutCardUpdated: ['Count'],
    yieldGoalCardPreUISync: ['Count', 'SuccessRate'],
    yieldGoalCardPostUISync: ['Count', 'SuccessRate'],
    yieldGoalCardPreUISyncLatency: ['Latency'],
    yieldGoalCardPostUISyncLatency: ['Latency'],
    yieldGoalCardWaitForUISyncLatency: ['Latency'],
    goalCardClick: ['Count'],
  },
});
