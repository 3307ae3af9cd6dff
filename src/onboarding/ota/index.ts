export {
  isOtaRunning,
  oobeOtaManager,
  reportOptionalOTAMetricsAtOOBEEnd,
  setOptionalOtaAccepted,
  shouldShowOtaCheckPage,
  startOtaIfNotYetStarted,
  waitForRunningOta,
} from './placeholder';
