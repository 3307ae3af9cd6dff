/*
 * Creates the logger and the two metrics recorders that onboarding shares, with the names of their
 * counters declared up front.
 */
import { createMetrics, DEVICE_PIVOTS } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

export const OnboardingPlatformLog = createLogger('OnboardingPlatform');

/** Creates a handler for `catch`, for steps whose failure doesn't stop the person. */
export function logFailure(activity: string): (error: unknown) => void {
  // The handler returns nothing, so a promise that is caught with it resolves to undefined, and
  // the code after it must not expect a result.
  return (error) => OnboardingPlatformLog.error(`${activity} failed: ${describeError(error)}`);
}

/**
 * The two success rates are recorded as 1 or 0 for each attempt.
 */
export const onboardingMetricsRecorder = createMetrics({
  serviceName: 'OnboardingPlatform',
  metrics: {
    startOOBEFull: ['Count'],
    startOOBEReset: ['Count'],
    startOOBERepair: ['Count'],
    startOOBEAddOrChangeDevice: ['Count'],
    fetchUserProfile: ['RESET.Success', 'REPAIR.Success', 'ADD_OR_CHANGE_DEVICE.Success'],
    saveOobeDataToStowage: ['SuccessRate'],
    deserializeOobeData: ['SuccessRate'],
    platformOobeTransition: ['Count'],
  },
});

/**
 * Unlike the recorder above, this one has the device pivots.
 */
export const oobeWorkflowMetrics = createMetrics({
  serviceName: 'OnboardingOobeWorkflow',
  pivots: DEVICE_PIVOTS,
  metrics: {
    oobeWorkflowNavigationStateChange: ['SuccessRate'],
    oobeWorkflowNavigation: ['Count'],
    oobePageNavigation: ['Count'],
    createOobeWorkflow: ['SuccessRate', 'Duration'],
  },
});
