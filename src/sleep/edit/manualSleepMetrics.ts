import { createMetrics } from '#platform/metrics';

/** How saving and undoing a night's times goes. */
export const manualSleepMetrics = createMetrics({
  serviceName: 'RivuzeNappikManualSleepSession',
  metrics: {
    manualEditSleepSession: ['SuccessRate', 'ExecutionTime'],
    manualEditSleepSessionRequest: ['SuccessRate', 'ExecutionTime'],
    manualEditSleepSessionMutation: ['SuccessRate', 'ExecutionTime'],
    manualEditSleepSessionProcessResult: ['SuccessRate'],
    manualEditSleepSessionTimeoutInForegroundInternet: ['SuccessRate'],
    manualRevertSleepSession: ['SuccessRate', 'ExecutionTime'],
    manualRevertSleepSessionRequest: ['SuccessRate', 'ExecutionTime'],
    manualRevertSleepSessionMutation: ['SuccessRate', 'ExecutionTime'],
    manualRevertSleepSessionProcessResult: ['SuccessRate'],
    manualRevertSleepSessionTimeoutInForegroundInternet: ['SuccessRate'],
    sleepSheepManagerInvocation: ['DeviceSyncEvent'],
    editInvocation: ['Count'],
    revertInvocation: ['Count'],
  },
});
