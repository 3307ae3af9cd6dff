export { EmptyCard, MedicalDisclaimer, Privacy, VbcSecondaryMetric } from './cards';
export { VbcCloseButton, VbcTitleHeader } from './headers';
export { ImpressionsTracker } from './ImpressionsTracker';
export { ProfileRestrictionModal, ScanOrManualModal, type ProfileRestrictionType } from './sheets';
export { StandardLoadingPage } from './StandardLoadingPage';
export {
  canSkipTwirlDisclaimer,
  useRemoteConfigValue,
  useShouldShowPrivacy,
  useVbcSwitches,
  type VbcSwitches,
} from './switches';
export { VbcAnalyticsPixel, vbcTrackAnalytics } from './tracking';
export { VbcProfileLoader } from './VbcProfileLoader';
