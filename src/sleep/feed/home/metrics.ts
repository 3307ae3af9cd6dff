import { createMetrics } from '#platform/metrics';

export const homeFeedMetricsRecorder = createMetrics({
  serviceName: 'SleepHomeFeed',
  metrics: {
    yieldSleepCard: ['SuccessRate'],
    yieldSleepCardPreUISync: ['Count'],
    yieldSleepCardComputing: ['Count'],
    yieldSleepCardPostUISync: ['Count'],
    yieldSleepCardPreUISyncLatency: ['Latency'],
    yieldSleepCardWaitForUISyncLatency: ['Latency'],
    yieldSleepCardComputingLatency: ['Latency'],
    yieldSleepCardPostUISyncLatency: ['Latency'],
    sleepCardClicked: ['Count'],
    pinnedBiometricClickedScore: ['Count'],
    pinnedBiometricClickedTimeAsleep: ['Count'],
    pinnedBiometricClickedTimeToSleep: ['Count'],
    pinnedBiometricClickedTimeAwake: ['Count'],
    sleepCardCalculatingResultsInSummary: ['SuccessRate'],
    sleepCardCalculatingResultsInSummaryNonSimplified: ['SuccessRate'],
    sleepCardCalculatingResultsInError: ['Count'],
  },
});
