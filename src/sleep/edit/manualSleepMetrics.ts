import { createMetrics } from '#platform/metrics';

/** Metrics of saving and undoing a night's times. */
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
