export { SleepLandingEnvironmentalDataSection } from './SleepLandingEnvironmentalDataSection';
export { SleepLandingEnvironmentSummaryRow } from './SleepLandingEnvironmentSummaryRow';
export { SleepLandingEnvironmentSummaryRowTooltip } from './SleepLandingEnvironmentSummaryRowTooltip';
export { SleepLandingQualityDataSection } from './SleepLandingQualityDataSection';
