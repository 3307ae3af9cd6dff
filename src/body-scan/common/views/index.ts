export { EmptyCard } from './EmptyCard';
export { VbcCloseButton, VbcTitleHeader } from './headers';
export { ImpressionsTracker } from './ImpressionsTracker';
export { MedicalDisclaimer } from './MedicalDisclaimer';
export { openPrivacyQuestions, Privacy } from './Privacy';
export { ProfileRestrictionModal, ScanOrManualModal, type ProfileRestrictionType } from './sheets';
export {
  canSkipTwirlDisclaimer,
  useRemoteConfigValue,
  useShouldShowPrivacy,
  useVbcSwitches,
  type VbcSwitches,
} from './switches';
export { useIsTooYoungForScans } from './useIsTooYoungForScans';
export { VbcAnalyticsPixel, vbcTrackAnalytics } from './tracking';
export { VbcLoader } from './VbcLoader';
export { VbcProfileLoader } from './VbcProfileLoader';
export { VbcSecondaryMetric } from './VbcSecondaryMetric';
