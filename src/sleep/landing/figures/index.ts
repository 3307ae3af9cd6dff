// What the landing page, the detail pages and the cards say of a figure.

export { DeviceResolver } from './DeviceResolver';
export {
  HelpSheetContentBand,
  HelpSheetContentBedsideIncompleteHypnogram,
  HelpSheetContentBedsideNoData,
} from './helpSheets';
export {
  biometricPageTitle,
  SLEEP_DETAIL_BIOMETRICS,
  type SleepDetailBiometric,
} from './detailBiometrics';
export {
  createBiometricLockupAccessibilityLabel,
  createLockupPropsVerbose,
  compareWithUsual,
  createSleepSummaryLockupProps,
  extractAccessibilityLabelFromNumberLockupValueUnitPair,
} from './lockups';
export { openDetailPage } from './openDetailPage';
export { extractDetailsPageValueFeature } from './pageValue';
export { amountOf } from './readSummary';
export {
  CELEBRATED_SCORE,
  describeScoreUnit,
  selectScoreUnit,
  sleepScoreGraphVerticalAxisInterval,
} from './score';
export { sleepDomainLogEvent } from './sleepDomainLogEvent';
export { sleepLandingMetrics } from './sleepLandingMetrics';
export { sleepTimeWindowDateDisplayOverride } from './sleepTimeWindowDateDisplayOverride';
export {
  createDayValueExtractor,
  sleepTemperatureDetailsExtractor,
  type SleepValueSectionExtractor,
} from './valueSections';
