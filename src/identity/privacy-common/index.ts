// Functions for the copy of all data, and for the banner about its progress.
export { DdsError } from './download/DdsError';
export { DsarBanner, recallDsarNews } from './download/DsarBanner';
export { forgetReceipt } from './download/downloadRequests';
export { dsarBannerStatus, forgetDataDownload } from './download/dsarBannerStatus';
export { ensureDataDownloadRequested } from './download/ensureDataDownloadRequested';

// Functions for the PIN.
export { getPinSetupCompleted } from './pin/getPinSetupCompleted';
export { isPinFeatureEnabled } from './pin/isPinFeatureEnabled';
export { Padlock, PinPrestitialLock } from './pin/PinPrestitialLock';

// Functions for the proof of identity, which protects actions that can't be undone.
export { findIdentityGuard, hasPin } from './proof/findIdentityGuard';
export { identityProof } from './proof/identityProof';
export { requireCurrentPersonId } from './proof/requireCurrentPersonId';
export { useIdentityProof } from './proof/useIdentityProof';

// Functions for the privacy pages and their actions.
export { BASE_LOGGING_TAG, DEFAULT_SETTING_ICON_SIZE, SPINNER_DELAY_MILLIS } from './constants';
export { doesUserHaveDevice } from './doesUserHaveDevice';
export { privacyLocalization } from './strings';
export { addClaimAnalytics } from './telemetry/addClaimAnalytics';
export {
  addClaimDebounceMetricRecorder,
  addClaimMetricRecorder,
  handleErrorMetricsRecording,
  privacyMetrics,
} from './telemetry/metrics';
export { privacyAnalytics, privacyTrackAnalytics } from './telemetry/privacyAnalytics';
export { showNetworkErrorToast, showToast } from './toasts';
