export { oobeOtaManager } from './oobeOtaManager';
export { isOtaRunning, reportOptionalOTAMetricsAtOOBEEnd, waitForRunningOta } from './postponedOta';
export { shouldShowOtaCheckPage, startOtaIfNotYetStarted } from './startOta';
export { getNumberOfHopsDone, getOptionalOtaAccepted, setOptionalOtaAccepted } from './stored';

// Functions for the pages that show the update.
export { isOtaErrorState, type OtaState } from './machine/otaTransitions';
export { otaDurations } from './otaDurations';
export { oobeMetrics } from './telemetry';
